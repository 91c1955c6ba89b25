const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

const noAlert = {
  name: 'alert',
  message: 'The browser alone has it. Use `showMessage`, or `AlertModule` for a question.',
};

module.exports = defineConfig([
  expo,
  // The type checker answers this one, and the rule takes most of the linter's time.
  { rules: { 'import/namespace': 'off' } },
  // A record's schema and its type share one name.
  { rules: { '@typescript-eslint/no-redeclare': 'off' } },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', 'src/api/replies/useChange.ts', '**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['Platform'],
          message: 'Only src/platform/device.ts knows the system, so that a browser can play it.',
        },
        {
          name: '@tanstack/react-query',
          importNames: ['useMutation'],
          message: 'Use `useChange`: it fails when the service refuses.',
        },
      ],
    },
  },
  {
    // A plain line is shown to nobody. What went wrong is a warning, and what matters goes through `errorTracker`.
    files: ['src/**'],
    ignores: ['**/*.test.*'],
    rules: { 'no-console': ['error', { allow: ['info', 'warn', 'error'] }] },
  },
  { files: ['src/**'], rules: { 'no-restricted-globals': ['error', noAlert] } },
  {
    files: ['src/**'],
    // Reports and settings travel in the background, to hosts that know nobody.
    ignores: [
      'src/platform/**',
      'src/core/connection/exchange.ts',
      'src/core/{remoteConfig,reporting}/**',
      '**/*.test.*',
    ],
    rules: {
      'no-restricted-globals': [
        'error',
        noAlert,
        {
          name: 'fetch',
          message: 'Use `exchange`: it ends in time and sends no secret to a foreign host.',
        },
      ],
    },
  },
  { files: ['**/*.test.*', 'jest.setup.js'], languageOptions: { globals: globals.jest } },
  {
    // A browser test's fixtures hand their value to a function that happens to be called `use`.
    files: ['e2e/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  { ignores: ['build/**', 'android/**', 'ios/**', 'playwright-report/**', 'test-results/**'] },
]);
