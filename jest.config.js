const preset = require('jest-expo/android/jest-preset');

const [packages, ...plugins] = preset.transformIgnorePatterns;

// Use the React Compiler, as in the app's own builds. Components can fail to update there if they read values that the
// compiler can't track, and tests should notice that.
const [babel, options] = preset.transform['\\.[jt]sx?$'];
const withCompiler = { ...options, caller: { ...options.caller, supportsReactCompiler: true } };

process.loadEnvFile('.env');

module.exports = {
  // The first test of a file also loads the app, which can take long on a busy machine.
  testTimeout: 90_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/src'],
      transform: { '^(?!.*/node_modules/).+(?<!\\.test)\\.tsx?$': [babel, withCompiler] },
      resolver: 'react-native-worklets/jest/resolver.js',
      // These packages only contain ES modules, which Jest can't run without transforming them.
      transformIgnorePatterns: [
        packages.replace('(?!(', '(?!(react-redux|nanoid|mime/|'),
        ...plugins,
      ],
      setupFiles: ['react-native-gesture-handler/jestSetup.js'],
      setupFilesAfterEnv: ['./jest.setup.js'],
    },
    {
      // These tests start the service and send it the app's own requests, so `fetch` isn't mocked.
      displayName: 'service',
      testEnvironment: 'node',
      roots: ['<rootDir>/service', '<rootDir>/scripts'],
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
      setupFilesAfterEnv: ['./service/jest.setup.ts'],
      // Babel makes the code read all EXPO_PUBLIC_ variables through this package, which only contains ES modules.
      transformIgnorePatterns: ['/node_modules/(?!expo/virtual/)'],
    },
  ],
};
