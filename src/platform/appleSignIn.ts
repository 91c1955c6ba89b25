import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';
import type { AppleAnswer } from './appleSignInTypes';

const { FULL_NAME, EMAIL } = AppleAuthenticationScope;

const errors: Record<string, AppleAnswer['error']> = {
  ERR_REQUEST_CANCELED: 'cancelled',
  ERR_REQUEST_FAILED: 'failed',
  ERR_INVALID_RESPONSE: 'invalidResponse',
  ERR_REQUEST_NOT_HANDLED: 'errorNotHandled',
};

/** Asks the person for an Apple account. Name and address come with the first sign-in only. */
export async function signInWithApple(): Promise<AppleAnswer> {
  if (!(await isAvailableAsync())) return { error: 'unavailable' };
  try {
    const answer = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
    return {
      authorizationCode: answer.authorizationCode!, // the library fails without these two
      identityToken: answer.identityToken!,
      email: answer.email ?? undefined,
      firstName: answer.fullName?.givenName ?? undefined,
      lastName: answer.fullName?.familyName ?? undefined,
    };
  } catch (error) {
    return { error: errors[(error as { code?: string }).code ?? ''] ?? 'unknown' };
  }
}
