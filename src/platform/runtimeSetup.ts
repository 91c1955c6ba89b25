import 'expo'; // installs `URL`, and its own `fetch`, which `patchNetworkApis` then wraps
import { getRandomValues } from 'expo-crypto';
import 'react-native-gesture-handler';
import { patchNetworkApis } from './network';

patchNetworkApis();

// React Native has no `crypto`, which nanoid needs.
globalThis.crypto ??= { getRandomValues } as Crypto;

/** Only browsers open a popup window for signing in. */
export const isSignInWindow = false;
