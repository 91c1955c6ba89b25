import { requireOptionalNativeModule, UnavailabilityError } from 'expo-modules-core';
import type { SharedData } from './shareExtensionTypes';

type ShareExtension = {
  /** Copies the files first, which takes seconds for a film. The copies stay until `close`. */
  getData: () => Promise<SharedData>;
  close: () => void;
  comeToFront: () => void;
  /** Whether the share screen's own activity is the one in front. */
  isInFront: boolean;
  /** Whether the system's alerts lie over that activity now. */
  takesAlerts: boolean;
};

const shareExtension = requireOptionalNativeModule<ShareExtension>('ShareExtension');

/** What the other app shares, in its order. */
export async function getDataAsync(): Promise<SharedData> {
  if (!shareExtension?.getData) throw new UnavailabilityError('ShareExtension', 'getDataAsync');
  return shareExtension.getData();
}

/** Ends the share screen: the other app is in front again. */
export function close(): void {
  if (!shareExtension?.close) throw new UnavailabilityError('ShareExtension', 'close');
  return shareExtension.close();
}

/** Shows the share screen again, which the person may have left for the main app. */
export const comeToFront = (): void => shareExtension?.comeToFront();

/** Whether an alert that is shown now lies over the share screen, and not over the main app. */
export const takesAlerts = (): boolean => shareExtension?.takesAlerts ?? false;

/** False while the person uses the main app beside an open share: both hear the same back button. */
export const isInFront = (): boolean => shareExtension?.isInFront ?? true;
