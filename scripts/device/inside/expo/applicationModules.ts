import type { Implementations } from '../expoModules';
import type { PhoneSettings } from '../hostFunctions';

const language = {
  languageTag: 'en-US',
  languageCode: 'en',
  regionCode: 'US',
  currencyCode: 'USD',
  currencySymbol: '$',
  decimalSeparator: '.',
  digitGroupingSeparator: ',',
  textDirection: 'ltr',
  measurementSystem: 'us',
  temperatureUnit: 'fahrenheit',
};

/** Simulates the Expo modules that provide information about the app and the phone. */
export function applicationModules({ app }: PhoneSettings): Implementations {
  let clipboard = '';
  return {
    ExponentConstants: {
      executionEnvironment: 'bare',
      manifest: JSON.stringify(app),
      statusBarHeight: 24,
      getWebViewUserAgentAsync: async () => 'Host',
    },
    ExpoDevice: {
      isDevice: true,
      brand: 'host',
      manufacturer: 'Host',
      modelName: 'Host',
      deviceType: 1,
      osName: 'Android',
      osVersion: '14',
      platformApiLevel: 34,
    },
    ExpoApplication: {
      applicationName: app.name,
      applicationId: app.android.package,
      nativeApplicationVersion: app.version,
      nativeBuildVersion: '1',
      androidId: 'f00dfacef00dface',
    },
    ExpoLocalization: {
      getLocales: () => [language],
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', firstWeekday: 1 }],
    },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoClipboard: {
      getStringAsync: async () => clipboard,
      setStringAsync: async (text: string) => void (clipboard = text),
      hasStringAsync: async () => clipboard !== '',
    },
    ExpoLocation: {
      getCurrentPositionAsync: async () => ({ coords: { latitude: 52.5, longitude: 13.4 } }),
    },
    ExpoUpdates: {
      isEnabled: false,
      isEmbeddedLaunch: true,
      manifestString: '{}',
    },
  };
}
