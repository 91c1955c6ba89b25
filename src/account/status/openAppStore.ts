import { RequestClass } from '@/core/requests/RequestClass';
import { storeLink } from '@/core/storeLink';
import { openStorePage } from '@/platform/links';

/** Opens the app's own page in the store that belongs to the device. */
export async function openAppStore(): Promise<void> {
  try {
    await openStorePage(storeLink());
  } catch (error) {
    console.warn('[AppStore] The store could not be opened:', error);
    await RequestClass.alert(error);
  }
}
