import { maybeCompleteAuthSession } from 'expo-web-browser';
import { installNetworkEdge } from './network';

installNetworkEdge();

// The window of a browser sign-in comes back to this page with its code. It hands the code over and
// closes before the app starts a second time in it.
maybeCompleteAuthSession();
