import { getApp } from '@/core/requests/identity';
import { getStore } from '@/core/store/store';

/**
 * Completes once nobody is being signed in. A sign-in ends with its screen, so a link that led away from there would
 * undo it, and show its board to a guest.
 */
export async function signInOver(): Promise<void> {
  // One part of a sign-in can end just before the next begins.
  while (getApp().logInProcess === 'ONGOING') await nextChange();
}

const nextChange = () =>
  new Promise<void>((resolve) => {
    const stopListening = getStore().subscribe(() => {
      stopListening();
      resolve();
    });
  });
