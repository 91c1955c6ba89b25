import { failureText } from '@/core/failureText';
import { HANDLED_EXCEPTION } from '@/core/requests/parseResponse';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import { useBusyOverlay } from '../screens/useBusyOverlay';

export type SignInState = Pick<
  ReturnType<typeof useSignInState>,
  'onSubmitRequest' | 'onFinishRequest' | 'handleError'
>;

/** How the screen waits for an answer, and how it tells that something went wrong. */
export function useSignInState() {
  const { __ } = useTranslation();
  const { busyOverlay, busyCallbacks } = useBusyOverlay();

  function handleError(error: unknown) {
    busyCallbacks.onFinishRequest();
    if (error === HANDLED_EXCEPTION) return; // the service's health check speaks of it
    showSystemAlert('', failureText(error), [{ text: __('Okay') }], { cancelable: true });
  }

  return { busyOverlay, ...busyCallbacks, handleError };
}
