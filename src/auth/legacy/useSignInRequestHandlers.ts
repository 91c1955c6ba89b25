import { useDispatch } from 'react-redux';
import { failureText } from '@/core/failureText';
import { HANDLED_EXCEPTION } from '@/core/requests/parseResponse';
import { setLoginProcess } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';

export type SignInRequestHandlers = ReturnType<typeof useSignInRequestHandlers>;

/** `onSubmitRequest` shows the login screen's spinner, and `onFinishRequest` hides it. */
export function useSignInRequestHandlers() {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const onSubmitRequest = () => void dispatch(setLoginProcess({ logInProcess: 'ONGOING' }));
  const onFinishRequest = () => void dispatch(setLoginProcess({ logInProcess: 'NONE' }));

  function handleError(error: unknown) {
    onFinishRequest();
    if (error === HANDLED_EXCEPTION) return; // The service didn't reply. `OfflineIndicator` already shows this.
    showSystemAlert('', failureText(error), [{ text: __('Okay') }], { cancelable: true });
  }

  return { onSubmitRequest, onFinishRequest, handleError };
}
