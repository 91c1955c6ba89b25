import { secureStore } from '@/platform/secureStore';

const tokenName = 'corkel.access-token';

/** The access token's only place on the device. It never stands in the state file or in a log. */
export const RNSecureStorage = {
  getToken: () => secureStore.get(tokenName),
  async setToken(token: string) {
    await secureStore.set(tokenName, token);
    console.log('[RNSecureStorage][setToken] Updated new token successfully');
  },
  async clearToken() {
    await secureStore.delete(tokenName);
    console.log('[RNSecureStorage][clearToken] Cleared token successfully');
  },
};
