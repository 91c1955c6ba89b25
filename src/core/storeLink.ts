import { configuration } from '@/platform/configuration';
import { Settings } from './Settings';

/** The app's own page in the store that belongs to the device. */
export function storeLink(): string {
  if (Settings.iOS()) return configuration.appStoreUrl;
  const page = Settings.isKindle() ? 'amzn://apps/android?p=' : 'market://details?id=';
  return page + configuration.applicationId;
}
