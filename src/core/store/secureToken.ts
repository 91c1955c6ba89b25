import { secureStore } from '@/platform/secureStore';

const tokenName = 'corkel.access-token';

/** Stores the access token in the device's secure store. Never write the token to the state file or the logs. */
export const RNSecureStorage = {
  // Try again after a failure, because Android's key store sometimes fails the first time.
  getToken: () => secureStore.get(tokenName).catch(() => secureStore.get(tokenName)),
  setToken: (token: string) => secureStore.set(tokenName, token),
  clearToken: () => secureStore.delete(tokenName),
};
