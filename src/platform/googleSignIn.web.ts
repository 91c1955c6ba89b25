import { configuration } from './configuration';
import type { GoogleAnswer, GoogleClientIds } from './googleSignInTypes';
import { reach } from './reach';

export async function prepareGoogleSignIn(clientIds: GoogleClientIds): Promise<void> {}

/** The stand-in service plays Google in a window of its own, which posts the code and is then closed. */
export async function signInWithGoogle(): Promise<GoogleAnswer> {
  const address = reach(`https://${configuration.rootHost}/auth/google_oauth2`);
  const page = window.open(address, 'google-sign-in', 'popup,width=480,height=640');
  if (!page) return { error: 'failed' };

  return new Promise((resolve) => {
    const end = (answer: GoogleAnswer) => {
      window.removeEventListener('message', hear);
      clearInterval(watch);
      page.close();
      resolve(answer);
    };
    const hear = ({ source, data }: MessageEvent) => {
      if (source === page) end({ serverAuthCode: JSON.parse(data).serverAuthCode ?? '' });
    };
    window.addEventListener('message', hear);
    // A window does not tell its opener that it was closed.
    const watch = setInterval(() => page.closed && end({ error: 'cancelled' }), 200);
  });
}
