const [packages, ...plugins] = require('jest-expo/android/jest-preset').transformIgnorePatterns;

process.loadEnvFile('.env');

const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  // The first test of a file also loads the app, which takes its time on a busy machine.
  testTimeout: 90_000,
  forceExit: true, // redux-persist and react-query leave timers behind
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/src'],
      resolver: 'react-native-worklets/jest/resolver.js',
      // These two come as modules only, which Node does not read here.
      transformIgnorePatterns: [packages.replace('(?!(', '(?!(react-redux|nanoid|'), ...plugins],
      setupFiles: ['react-native-gesture-handler/jestSetup.js'],
      setupFilesAfterEnv: ['./jest.setup.js'],
    },
    {
      // Runs the service, and sends the app's own requests to it: here fetch is real.
      displayName: 'service',
      testEnvironment: 'node',
      roots: ['<rootDir>/service', '<rootDir>/scripts'],
      moduleNameMapper: alias,
      setupFilesAfterEnv: ['./service/jest.setup.ts'],
      // Every EXPO_PUBLIC_ value is read through this one module, which is shipped as a module only.
      transformIgnorePatterns: ['/node_modules/(?!expo/virtual/)'],
    },
  ],
};
