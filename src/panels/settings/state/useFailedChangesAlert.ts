import { useRef } from 'react';
import { failureText } from '@/core/failureText';
import { useIsMounted } from '@/core/useIsMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import type { AlertModule } from '@/ui/dialogs/createAlertModule';
import { warningSign } from '@/ui/dialogs/warningSign';
import { AccessLostError } from './useUpdateWall';
import { isEmpty, omitPendingChanges, getWallSettings, type WallChanges } from './wallChanges';

type FailedChangesAlertOptions = {
  showAlert: AlertModule['showAlert'];
  commitChanges: (changes: WallChanges) => void;
};

/** Shows one alert for all changes that couldn't be saved, and lets the user save them again. */
export function useFailedChangesAlert({ showAlert, commitChanges }: FailedChangesAlertOptions) {
  const { __ } = useTranslation();
  const isMounted = useIsMounted();
  const failedChanges = useRef<WallChanges>({});
  const clearFailedChanges = () => void (failedChanges.current = {});

  return {
    showFailedChanges(changes: WallChanges, wall: Wall, failure: unknown) {
      const isAlertOpen = !isEmpty(failedChanges.current);
      // Leave out values that the board already has: they were saved, and only the response was lost.
      failedChanges.current = omitPendingChanges(
        { ...failedChanges.current, ...changes },
        getWallSettings(wall),
      );
      if (isAlertOpen || isEmpty(failedChanges.current)) return;
      showAlert({
        emojiIcon: warningSign,
        title: __('Oops!'),
        message: failureText(failure),
        buttons:
          isMounted.current && !(failure instanceof AccessLostError)
            ? [
                { title: __('Cancel'), onPress: clearFailedChanges },
                {
                  title: __('Try again'),
                  style: 'primary',
                  onPress() {
                    commitChanges(failedChanges.current);
                    clearFailedChanges();
                  },
                },
              ]
            : [{ title: __('Okay'), style: 'primary', onPress: clearFailedChanges }],
        onDismiss: clearFailedChanges,
      });
    },
  };
}
