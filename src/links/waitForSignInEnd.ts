import { getAppSlice } from '@/core/requests/identity';
import { getStore } from '@/core/store/store';

/**
 * Resolves when no sign-in is in progress. Opening a link earlier would close the sign-in screen and cancel the
 * sign-in, and the link's board would open as for a guest.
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
