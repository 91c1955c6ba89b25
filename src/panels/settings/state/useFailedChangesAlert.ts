import { useRef } from 'react';
import { failureText } from '@/core/failureText';
import { useIsMounted } from '@/core/useIsMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import type { Wall } from '@/records/Wall';
import { AccessLostError } from './useUpdateWall';
import { isEmpty, omitPendingChanges, getWallSettings, type WallChanges } from './wallChanges';

/** Shows one alert for all changes that couldn't be saved, and lets the user save them again. */
export function useFailedChangesAlert(commitChanges: (changes: WallChanges) => void) {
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
      // Use a system alert, because an alert in the settings closes when another screen covers them, for example during
      // an outage. The user's changes would then be lost.
      showSystemAlert(
        __('Oops!'),
        failureText(failure),
        isMounted.current && !(failure instanceof AccessLostError)
          ? [
              { text: __('Cancel'), style: 'cancel', onPress: clearFailedChanges },
              {
                text: __('Try again'),
                onPress() {
                  commitChanges(failedChanges.current);
                  clearFailedChanges();
                },
              },
            ]
          : [{ text: __('Okay'), onPress: clearFailedChanges }],
      );
    },
  };
}
