import { configuration } from '@/platform/configuration';
import { Settings } from './Settings';

export function getAppStoreUrl(): string {
  if (Settings.iOS()) return configuration.appStoreUrl;
  const page = Settings.isKindle() ? 'amzn://apps/android?p=' : 'market://details?id=';
  return page + configuration.applicationId;
}
