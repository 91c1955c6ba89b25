const preset = require('jest-expo/android/jest-preset');

const [packages, ...plugins] = preset.transformIgnorePatterns;

// As in the app's own builds, where a view that reads what it cannot follow stays old on the screen.
const [babel, options] = preset.transform['\\.[jt]sx?$'];
const withCompiler = { ...options, caller: { ...options.caller, supportsReactCompiler: true } };

process.loadEnvFile('.env');

const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  // The first test of a file also loads the app, which takes its time on a busy machine.
  testTimeout: 90_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/src'],
      transform: { '^(?!.*/node_modules/).+(?<!\\.test)\\.tsx?$': [babel, withCompiler] },
      resolver: 'react-native-worklets/jest/resolver.js',
      // These come as modules only, which Node does not read here.
      transformIgnorePatterns: [
        packages.replace('(?!(', '(?!(react-redux|nanoid|mime/|'),
        ...plugins,
      ],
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
