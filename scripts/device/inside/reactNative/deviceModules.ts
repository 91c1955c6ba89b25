import type { Modules, ReactNativeContext } from '../reactNativeModules';

/** Simulates a phone that is online and set to English. */
export function deviceModules({ settings, runtime }: ReactNativeContext): Modules {
  const scale = 2.625;
  const pixels = {
    width: settings.window.width * scale,
    height: settings.window.height * scale,
    scale,
    fontScale: 1,
  };
  const dimensions = { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels };
  const returnFalse = (done: (isEnabled: boolean) => void) => void runtime.later(() => done(false));
  const accessibility = Object.keys(settings.natives.modules.AccessibilityInfo ?? {});
  const online = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };
  return {
    PlatformConstants: {
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 0, patch: 0, prerelease: null },
        Version: 34,
        Release: '14',
        Model: 'Host',
        Brand: 'host',
        uiMode: 'normal',
      }),
    },
    DeviceInfo: { getConstants: () => ({ Dimensions: dimensions, isEdgeToEdge: true }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
    StatusBarManager: { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) },
    I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }) },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (done: (state: object) => void) =>
        void runtime.later(() => done({ app_state: 'active' })),
    },
    Appearance: { getColorScheme: () => 'light' },
    AccessibilityInfo: Object.fromEntries(
      accessibility.filter((name) => name.startsWith('is')).map((name) => [name, returnFalse]),
    ),
    IntentAndroid: {
      getInitialURL: async () => null,
      canOpenURL: async () => true,
    },
    RNCNetInfo: { getCurrentState: async () => online },
  };
}
