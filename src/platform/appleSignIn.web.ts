import type { AppleAnswer } from './appleSignInTypes';

/** Only Apple's own devices have it; elsewhere the service's page takes its place. */
export const signInWithApple = async (): Promise<AppleAnswer> => ({ error: 'unavailable' });
