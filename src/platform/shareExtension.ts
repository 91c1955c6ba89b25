import { requireOptionalNativeModule, UnavailabilityError } from 'expo-modules-core';
import type { SharedData } from './shareExtensionTypes';

type ShareExtension = {
  /**
   * Returns the shared text, and copies of the shared files. Copying a video can take seconds. `close` deletes the
   * copies.
   */
  getData: () => Promise<SharedData>;
  close: () => void;
  bringToFront: () => void;
  isInFront: boolean;
  receivesAlerts: boolean;
};

const shareExtension = requireOptionalNativeModule<ShareExtension>('ShareExtension');

/** Returns the text and files that the other app has shared, in their original order. */
export async function getDataAsync(): Promise<SharedData> {
  if (!shareExtension?.getData) throw new UnavailabilityError('ShareExtension', 'getDataAsync');
  return shareExtension.getData();
}

/** Closes the share screen and returns to the other app. */
export function close(): void {
  if (!shareExtension?.close) throw new UnavailabilityError('ShareExtension', 'close');
  return shareExtension.close();
}

/** Brings the share screen back to the front if the user has switched to the main app. */
export const showShareScreen = (): void => shareExtension?.bringToFront();

/** Whether a system alert shown now would appear over the share screen instead of the main app. */
export const doAlertsCoverShareScreen = (): boolean => shareExtension?.receivesAlerts ?? false;

/**
 * Whether the share screen has the focus. If not, it must ignore the back button, because the main app and the share
 * screen both receive all back button events.
 */
export const isShareScreenFocused = (): boolean => shareExtension?.isInFront ?? true;
