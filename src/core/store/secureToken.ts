import { secureStore } from '@/platform/secureStore';

const tokenName = 'corkel.access-token';

/** Stores the access token in the secure store. The token must never be in the state file or in a log. */
export const RNSecureStorage = {
  // Try again after a failure, because Android's key store sometimes fails the first time.
  getToken: () => secureStore.get(tokenName).catch(() => secureStore.get(tokenName)),
  async setToken(token: string) {
    await secureStore.set(tokenName, token);
  },
  async clearToken() {
    await secureStore.delete(tokenName);
  },
};
