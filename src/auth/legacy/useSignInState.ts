import { useDispatch } from 'react-redux';
import { failureText } from '@/core/failureText';
import { HANDLED_EXCEPTION } from '@/core/requests/parseResponse';
import { setLoginProcess } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';

export type SignInState = ReturnType<typeof useSignInState>;

/** How the screen's own requests show that they wait, and tell that something went wrong. */
export function useSignInState() {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const onSubmitRequest = () => void dispatch(setLoginProcess({ logInProcess: 'ONGOING' }));
  const onFinishRequest = () => void dispatch(setLoginProcess({ logInProcess: 'NONE' }));

  function handleError(error: unknown) {
    onFinishRequest();
    if (error === HANDLED_EXCEPTION) return; // the service's health check speaks of it
    showSystemAlert('', failureText(error), [{ text: __('Okay') }], { cancelable: true });
  }

  return { onSubmitRequest, onFinishRequest, handleError };
}
