import 'expo'; // installs its own `fetch`, which `patchNetworkApis` then wraps
import 'react-native-gesture-handler';
import 'react-native-get-random-values';
import 'react-native-url-polyfill/auto';
import { patchNetworkApis } from './network';

patchNetworkApis();

/** Only browsers open a popup window for signing in. */
export const isSignInWindow = false;
