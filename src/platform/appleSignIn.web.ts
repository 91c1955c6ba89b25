import type { AppleSignInResult } from './appleSignInTypes';

/** Only Apple's own devices support this. Elsewhere, the app opens the service's sign-in page instead. */
export const signInWithApple = async (): Promise<AppleSignInResult> => ({ error: 'unavailable' });
