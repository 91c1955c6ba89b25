import { systemName, systemVersion } from './device';

export const deviceFacts = { maker: navigator.vendor, model: 'Browser', systemName, systemVersion };

export const getWebViewUserAgent = async (): Promise<string | null> => navigator.userAgent;

export const getDeviceLanguage = () => ({
  languageTag: navigator.language,
  regionCode: new Intl.Locale(navigator.language).region,
});
