import { getApiClient } from '@/core/connection/ApiClientContainer';
import { exchange } from '@/core/connection/exchange';
import { NoAnswer, requireAnswer } from '@/core/failureText';
import { Refusal, refusalOf } from '@/core/refusal';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import type { StoredUser } from '@/core/store/appState';
import { readUser } from '@/core/store/readStoredState';
import {
  isSuccessfulRequestOauthTokenReply,
  requestOauthToken,
  type OauthToken,
} from '../signIn/oauthToken';
import { answerOf, type Answer } from '../replies/answerOf';

type DeviceManagement = { host: string; user: string; hash: string };

export const UserApi = {
  /** Signs in whoever the device's management names. */
  exchangeMDMTokenForOauth: (device: DeviceManagement): Promise<Answer> =>
    answerOf(`${RequestClass.host()}/auth/mdm_exchange`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({
        corkel_mdm_host: device.host,
        corkel_mdm_user: device.user,
        corkel_mdm_hash: device.hash,
        client_id: Settings.APP_ID,
      }),
    }),

  /** Exchanges the code of a provider's sign-in for a token. A failed request is thrown. */
  async requestOauthToken(code: string, client = getApiClient()): Promise<Answer<OauthToken>> {
    const reply = await client.request(requestOauthToken, {
      clientId: Settings.APP_ID,
      clientSecret: Settings.APP_SECRET,
      oauthCode: code,
      redirectUri: `${RequestClass.redirectUriHost()}/auth/oauth2_code`,
      grantType: 'authorization_code',
    });
    return isSuccessfulRequestOauthTokenReply(reply)
      ? { response: reply }
      : { error: reply.errorDescription };
  },

  /**
   * The signed-in user, or whoever the token belongs to. Fails with a `Refusal` when the token is good for nobody, and
   * with another error when the service cannot say.
   */
  async fetchUser(token?: string): Promise<{ response: StoredUser }> {
    const request = { headers: RequestClass.headers(token) };
    return exchange(`${RequestClass.host()}/session`, request, async (reply) => {
      if (reply.status === 401) throw new Refusal();
      requireAnswer(reply);
      const body: unknown = await reply.json();
      // Without a token nobody is signed in, whomever the cookies of a web page still name.
      if (!token && !RequestClass.token) throw new Refusal();
      const user = readUser(body);
      if (user) return { response: user };
      throw refusalOf(body) ? new Refusal() : new NoAnswer('unreadable');
    });
  },
};
