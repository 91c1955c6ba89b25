import { getAppSlice } from '@/core/requests/identity';
import { getStore } from '@/core/store/store';

/**
 * Waits until no sign-in is in progress. A link that opened earlier would close the sign-in screen and cancel the
 * sign-in.
 */
export async function waitForSignInEnd(): Promise<void> {
  // Check again, because one step of a sign-in can end just before the next begins.
  while (getAppSlice().logInProcess === 'ONGOING') await waitForStateChange();
}

const waitForStateChange = () =>
  new Promise<void>((resolve) => {
    const stopListening = getStore().subscribe(() => {
      stopListening();
      resolve();
    });
  });
