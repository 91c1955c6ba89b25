import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import { configuration } from '@/platform/configuration';
import { openInSystem } from '@/platform/links';

function storeLink() {
  if (Settings.iOS()) return configuration.appStoreUrl;
  const page = Settings.isKindle() ? 'amzn://apps/android?p=' : 'market://details?id=';
  return page + configuration.applicationId;
}

/** Opens the app's own page in the store that belongs to the device. */
export async function openAppStore(): Promise<void> {
  try {
    await openInSystem(storeLink());
  } catch (error) {
    console.warn('[AppStore] The store could not be opened:', error);
    await RequestClass.alert(error);
  }
}
