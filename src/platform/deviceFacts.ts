import Constants from 'expo-constants';
import { manufacturer, modelName, osName, osVersion } from 'expo-device';

/** What support and crash reports tell about the device. */
export const deviceFacts = {
  maker: manufacturer,
  model: modelName,
  systemName: osName,
  systemVersion: osVersion,
};

export const getWebViewUserAgent = (): Promise<string | null> =>
  Constants.getWebViewUserAgentAsync();
