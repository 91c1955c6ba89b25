import Constants from 'expo-constants';
import { manufacturer, modelName } from 'expo-device';
import { getLocales } from 'expo-localization';
import { systemName, systemVersion } from './device';

/** What support and crash reports tell about the device. */
export const deviceFacts = { maker: manufacturer, model: modelName, systemName, systemVersion };

export const getWebViewUserAgent = (): Promise<string | null> =>
  Constants.getWebViewUserAgentAsync();

type DeviceLanguage = { languageTag: string; regionCode?: string | null };

/** The one that its owner prefers. */
export const getDeviceLanguage = (): DeviceLanguage | undefined => getLocales()[0];
