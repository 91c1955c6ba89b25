import {
  GoogleSignin,
  isErrorWithCode,
  statusCodes,
} from '@react-native-google-signin/google-signin';
import type { GoogleSignInResult, GoogleClientIds } from './googleSignInTypes';

/** Configures the Google sign-in. Also signs out of Google so that the user can choose a different account. */
export async function prepareGoogleSignIn(clientIds: GoogleClientIds): Promise<void> {
  try {
    GoogleSignin.configure({ ...clientIds, offlineAccess: true });
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false });
    await GoogleSignin.signOut();
  } catch {
    // Ignore the error: `signInWithGoogle` reports what is wrong when the user presses the sign-in button.
  }
}

const cancelCodes: string[] = ['-1', statusCodes.SIGN_IN_CANCELLED, statusCodes.IN_PROGRESS];

export async function signInWithGoogle(): Promise<GoogleSignInResult> {
  try {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    // Otherwise, Google would reuse the account from the last attempt without asking. If signing out fails, the user can
    // still sign in with that account.
    await GoogleSignin.signOut().catch(() => {});
    const { type, data } = await GoogleSignin.signIn();
    if (type === 'cancelled') return { error: 'cancelled' };
    return { serverAuthCode: data.serverAuthCode ?? '' };
  } catch (error) {
    const code = isErrorWithCode(error) ? error.code : '';
    if (cancelCodes.includes(code)) return { error: 'cancelled' };
    return { error: code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE ? 'unavailable' : 'failed' };
  }
}
