import {
  GoogleSignin,
  isErrorWithCode,
  statusCodes,
} from '@react-native-google-signin/google-signin';
import type { GoogleAnswer, GoogleClientIds } from './googleSignInTypes';

/** Forgets who signed in before, so that the next sign-in asks again. Nobody needs to know if it fails. */
export async function prepareGoogleSignIn(clientIds: GoogleClientIds): Promise<void> {
  try {
    GoogleSignin.configure({ ...clientIds, offlineAccess: true });
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false });
    await GoogleSignin.signOut();
  } catch {
    // The button still tries, and then tells what is wrong.
  }
}

const endedByPerson: string[] = ['-1', statusCodes.SIGN_IN_CANCELLED, statusCodes.IN_PROGRESS];

/** Asks the person for a Google account. */
export async function signInWithGoogle(): Promise<GoogleAnswer> {
  try {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const { type, data } = await GoogleSignin.signIn();
    if (type === 'cancelled') return { error: 'cancelled' };
    return { serverAuthCode: data.serverAuthCode ?? '' };
  } catch (error) {
    const code = isErrorWithCode(error) ? error.code : '';
    if (endedByPerson.includes(code)) return { error: 'cancelled' };
    return { error: code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE ? 'unavailable' : 'failed' };
  }
}
