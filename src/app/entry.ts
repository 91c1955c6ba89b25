import { isSignInWindow } from '@/platform/support';

// The order counts: what the platform lacks comes before anything that uses it.
// eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would start the app in any case
if (!isSignInWindow) require('./application');
