import { failureText } from '@/core/failureText';
import { useTranslation } from '@/i18n/IntlProvider';
import AppAlertModule from './AlertDialogContainer';
import type { AlertModule } from './createAlertModule';
import { warningSign } from './warningSign';

export function useShowGenericErrorAlert(module: AlertModule = AppAlertModule) {
  const { __ } = useTranslation();
  return (onPressOkay?: () => void, failure?: unknown) =>
    void module.showAlert({
      emojiIcon: warningSign,
      title: __('Oops!'),
      message: failureText(failure),
      buttons: [{ title: __('Okay'), onPress: () => onPressOkay?.() }],
    });
}
