import { configuration } from './configuration';
import type { GoogleSignInResult, GoogleClientIds } from './googleSignInTypes';
import { getReachableUrl } from './getReachableUrl';

export async function prepareGoogleSignIn(_clientIds: GoogleClientIds): Promise<void> {}

/** Opens a popup in which the stand-in service simulates Google. The popup posts the code as a message. */
export async function signInWithGoogle(): Promise<GoogleSignInResult> {
  const address = getReachableUrl(`https://${configuration.rootHost}/auth/google_oauth2`);
  const popup = window.open(address, 'google-sign-in', 'popup,width=480,height=640');
  if (!popup) return { error: 'failed' };

  return new Promise((resolve) => {
    const finish = (result: GoogleSignInResult) => {
      window.removeEventListener('message', handleMessage);
      clearInterval(timer);
      popup.close();
      resolve(result);
    };
    const handleMessage = ({ source, data }: MessageEvent) => {
      if (source === popup) finish({ serverAuthCode: JSON.parse(data).serverAuthCode ?? '' });
    };
    window.addEventListener('message', handleMessage);
    // Browsers don't notify the opener when a popup is closed, so poll.
    const timer = setInterval(() => popup.closed && finish({ error: 'cancelled' }), 200);
  });
}
