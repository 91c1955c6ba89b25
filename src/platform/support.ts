import 'expo'; // brings its own `fetch`, which the edge then wraps
import 'react-native-gesture-handler';
import 'react-native-get-random-values';
import 'react-native-url-polyfill/auto';
import { installNetworkEdge } from './network';

installNetworkEdge();

/** Only a browser has one. */
export const isSignInWindow = false;
