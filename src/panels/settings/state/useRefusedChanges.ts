import { useRef } from 'react';
import { failureText } from '@/core/failureText';
import { useIsMounted } from '@/core/useIsMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import type { AlertModule } from '@/ui/dialogs/createAlertModule';
import { warningSign } from '@/ui/dialogs/warningSign';
import { FinalRefusal } from './useUpdateWall';
import { isEmpty, omitPendingChanges, settingsOf, type WallChanges } from './wallChanges';

type RefusedChangesOptions = {
  showAlert: AlertModule['showAlert'];
  commitChanges: (changes: WallChanges) => void;
};

/** Tells of changes that could not be saved, in one alert for all, and commits them anew if somebody wants that. */
export function useRefusedChanges({ showAlert, commitChanges }: RefusedChangesOptions) {
  const { __ } = useTranslation();
  const isMounted = useIsMounted();
  const refused = useRef<WallChanges>({});
  const forget = () => void (refused.current = {});

  return {
    tellRefusal(changes: WallChanges, wall: Wall, failure: unknown) {
      const isTold = !isEmpty(refused.current);
      // The answer alone may have been lost.
      refused.current = omitPendingChanges({ ...refused.current, ...changes }, settingsOf(wall));
      if (isTold || isEmpty(refused.current)) return;
      showAlert({
        emojiIcon: warningSign,
        title: __('Oops!'),
        message: failureText(failure),
        buttons:
          isMounted.current && !(failure instanceof FinalRefusal)
            ? [
                { title: __('Cancel'), onPress: forget },
                {
                  title: __('Try again'),
                  style: 'primary',
                  onPress() {
                    commitChanges(refused.current);
                    forget();
                  },
                },
              ]
            : [{ title: __('Okay'), style: 'primary', onPress: forget }],
        onDismiss: forget,
      });
    },
  };
}
