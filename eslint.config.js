const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

const noAlert = {
  name: 'alert',
  message: '`alert` exists only in browsers. Use `showMessage`, or `AlertModule` for questions.',
};

module.exports = defineConfig([
  expo,
  // The type checker already finds these errors, and this rule takes up most of the linting time.
  { rules: { 'import/namespace': 'off' } },
  // A record's schema and its type have the same name.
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
          message: 'Use src/platform/device.ts, so that browsers can simulate a system.',
        },
        {
          name: '@tanstack/react-query',
          importNames: ['useMutation'],
          message: 'Use `useChange`, which also fails when the service rejects the change.',
        },
      ],
    },
  },
  {
    // Messages from `console.log` go unnoticed. Log problems as warnings, and report important ones through
    // `errorTracker`.
    files: ['src/**'],
    ignores: ['**/*.test.*'],
    rules: { 'no-console': ['error', { allow: ['info', 'warn', 'error'] }] },
  },
  { files: ['src/**'], rules: { 'no-restricted-globals': ['error', noAlert] } },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', 'src/core/connection/fetchAndRead.ts', '**/*.test.*'],
    rules: {
      'no-restricted-globals': [
        'error',
        noAlert,
        {
          name: 'fetch',
          message: 'Use `fetchAndRead`, which has a timeout and sends no secrets to foreign hosts.',
        },
      ],
    },
  },
  {
    // Playwright passes a function called `use` to fixtures, which this rule mistakes for a React hook.
    files: ['e2e/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  { ignores: ['build/**', 'android/**', 'ios/**', 'playwright-report/**', 'test-results/**'] },
]);
