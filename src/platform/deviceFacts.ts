import Constants from 'expo-constants';
import { manufacturer, modelName } from 'expo-device';
import { getLocales } from 'expo-localization';
import { systemName, systemVersion } from './device';

/** Sent with crash reports and with messages to the support team. */
export const deviceFacts = { maker: manufacturer, model: modelName, systemName, systemVersion };

export const getWebViewUserAgent = (): Promise<string | null> =>
  Constants.getWebViewUserAgentAsync();

type DeviceLanguage = { languageTag: string; regionCode?: string | null };

export const getDeviceLanguage = (): DeviceLanguage | undefined => getLocales()[0];
