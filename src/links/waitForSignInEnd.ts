import { getAppSlice } from '@/core/requests/hostAndHeaders';
import { getStore } from '@/core/store/store';

/**
 * Waits until no sign-in is in progress. Otherwise, opening a link would close the sign-in screen and cancel the
 * sign-in.
 */
export async function waitForSignInEnd(): Promise<void> {
  // `waitForStateChange` resolves after any change, so check again whether the sign-in has ended.
  while (getAppSlice().logInProcess === 'ONGOING') await waitForStateChange();
}

const waitForStateChange = () =>
  new Promise<void>((resolve) => {
    const stopListening = getStore().subscribe(() => {
      stopListening();
      resolve();
    });
  });
