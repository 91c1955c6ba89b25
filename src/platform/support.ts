import 'expo'; // installs its own `fetch`, which `patchNetworkApis` then wraps
import 'react-native-gesture-handler';
import 'react-native-get-random-values';
import 'react-native-url-polyfill/auto';
import { patchNetworkApis } from './network';

patchNetworkApis();

/** Whether this window is a sign-in popup. Only browsers have those. */
export const isSignInWindow = false;
