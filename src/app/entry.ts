import { isSignInWindow } from '@/platform/runtimeSetup';

// Keep this order: the import above installs polyfills that the rest of the code needs.
// eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would always start the app
if (!isSignInWindow) require('./application');
