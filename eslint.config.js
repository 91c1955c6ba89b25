const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

module.exports = defineConfig([
  expo,
  // The type checker answers this one, and the rule takes most of the linter's time.
  { rules: { 'import/namespace': 'off' } },
  // A record's schema and its type share one name.
  { rules: { '@typescript-eslint/no-redeclare': 'off' } },
  { files: ['**/*.test.*', 'jest.setup.js'], languageOptions: { globals: globals.jest } },
  {
    // A browser test's fixtures hand their value to a function that happens to be called `use`.
    files: ['e2e/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  { ignores: ['build/**', 'android/**', 'ios/**', 'playwright-report/**', 'test-results/**'] },
]);
