import 'expo'; // installs `URL`, and its own `fetch`, which `patchNetworkApis` then wraps
import 'react-native-gesture-handler';
import 'react-native-get-random-values';
import { patchNetworkApis } from './network';

patchNetworkApis();

/** Only browsers open a popup window for signing in. */
export const isSignInWindow = false;
