import { useTranslation } from '@/i18n/IntlProvider';
import AppAlertModule from './AlertDialogContainer';
import type { AlertModule } from './createAlertModule';
import { warningSign } from './warningSign';

/** Gives a function that tells of a failure without a reason of its own. */
export function useShowGenericErrorAlert(module: AlertModule = AppAlertModule) {
  const { __ } = useTranslation();
  return (onPressOkay?: () => void) =>
    void module.showAlert({
      emojiIcon: warningSign,
      title: __('Oops!'),
      message: __('Something went wrong. Please try again.'),
      buttons: [{ title: __('Okay'), onPress: () => onPressOkay?.() }],
    });
}
