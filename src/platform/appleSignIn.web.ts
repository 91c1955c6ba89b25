import type { AppleSignInResult } from './appleSignInTypes';

/** Only Apple's devices have a native dialog for this sign-in. Elsewhere, the app opens the service's sign-in page. */
export const signInWithApple = async (): Promise<AppleSignInResult> => ({ error: 'unavailable' });
