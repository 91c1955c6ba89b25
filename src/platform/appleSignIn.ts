import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';
import type { AppleSignInResult } from './appleSignInTypes';

const { FULL_NAME, EMAIL } = AppleAuthenticationScope;

const errors: Record<string, AppleSignInResult['error']> = {
  ERR_REQUEST_CANCELED: 'cancelled',
  ERR_REQUEST_FAILED: 'failed',
  ERR_INVALID_RESPONSE: 'invalidResponse',
  ERR_REQUEST_NOT_HANDLED: 'errorNotHandled',
};

/** Apple sends the user's name and email address only with the first sign-in. After that, they are undefined. */
export async function signInWithApple(): Promise<AppleSignInResult> {
  if (!(await isAvailableAsync())) return { error: 'unavailable' };
  try {
    const credential = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
    return {
      authorizationCode: credential.authorizationCode!, // the library throws if the code or the token is missing
      identityToken: credential.identityToken!,
      email: credential.email ?? undefined,
      firstName: credential.fullName?.givenName ?? undefined,
      lastName: credential.fullName?.familyName ?? undefined,
    };
  } catch (error) {
    return { error: errors[(error as { code?: string }).code ?? ''] ?? 'unknown' };
  }
}
