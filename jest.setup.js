/* global jest */
// Mocks for modules whose native code isn't available in tests.
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');
jest.mock('expo-audio', () => ({}));
jest.mock('react-native-blob-util', () => ({}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('@/platform/keyValueStore', () => {
  const values = new Map();
  return {
    keyValueStore: {
      getItem: async (key) => values.get(key) ?? null,
      setItem: async (key, text) => void values.set(key, text),
      removeItem: async (key) => void values.delete(key),
      getKeys: async () => [...values.keys()],
    },
  };
});
// The query cache deletes unused data after a few minutes. Jest must not wait for these timers.
jest.mock('@tanstack/react-query', () => {
  const library = jest.requireActual('@tanstack/react-query');
  library.timeoutManager.setTimeoutProvider({
    setTimeout: (run, delay) => setTimeout(run, delay).unref(),
    clearTimeout: (timer) => clearTimeout(timer),
    setInterval: (run, delay) => setInterval(run, delay).unref(),
    clearInterval: (timer) => clearInterval(timer),
  });
  return library;
});
// Allow more time on busy machines. Set this in a mock, because most test files don't load the library.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 30_000 });
  return library;
});
