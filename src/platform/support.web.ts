import { maybeCompleteAuthSession } from 'expo-web-browser';
import { installNetworkEdge } from './network';

installNetworkEdge();

/**
 * The window of a browser sign-in comes back to this page with its code. It hands the code over and is then closed from
 * outside: the app must not start there a second time, with nobody signed in, and store that.
 */
export const isSignInWindow =
  Boolean(window.opener) && maybeCompleteAuthSession().type === 'success';
