import { maybeCompleteAuthSession } from 'expo-web-browser';
import { installNetworkEdge } from './network';

installNetworkEdge();

// The window of a browser sign-in comes back to this page with its code. It hands the code over at
// once, before it would restore and draw the app a second time, and is then closed from outside.
if (window.opener) maybeCompleteAuthSession();
