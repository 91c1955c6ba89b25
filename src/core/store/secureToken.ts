import { secureStore } from '@/platform/secureStore';

const tokenName = 'corkel.access-token';

/** The access token's only place on the device. It never stands in the state file or in a log. */
export const RNSecureStorage = {
  getToken: () => secureStore.get(tokenName),
  async setToken(token: string) {
    await secureStore.set(tokenName, token);
  },
  async clearToken() {
    await secureStore.delete(tokenName);
  },
};
