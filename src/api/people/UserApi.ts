import { getApiClient } from '@/core/connection/ApiClientContainer';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { NoResponseError, throwIfUnavailable } from '@/core/failureText';
import { Refusal, getRefusalReason } from '@/core/refusal';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import type { StoredUser } from '@/core/store/appSlice';
import { parseUser } from '@/core/store/parseStoredState';
import {
  isSuccessfulRequestOauthTokenReply,
  requestOauthToken,
  type OauthToken,
} from '../signIn/oauthToken';
import { fetchJsonOrError, type ResponseOrError } from '../replies/fetchJsonOrError';

type DeviceManagement = { host: string; user: string; hash: string };

export const UserApi = {
  /** Signs in the user for whom an administrator has set up the device (MDM). */
  exchangeMDMTokenForOauth: (device: DeviceManagement): Promise<ResponseOrError> =>
    fetchJsonOrError(`${RequestClass.host()}/auth/mdm_exchange`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({
        corkel_mdm_host: device.host,
        corkel_mdm_user: device.user,
        corkel_mdm_hash: device.hash,
        client_id: Settings.APP_ID,
      }),
    }),

  /**
   * Exchanges a provider's sign-in code for a token. Returns an `error` if the service refuses the code, and throws if
   * the service doesn't respond.
   */
  async requestOauthToken(
    code: string,
    client = getApiClient(),
  ): Promise<ResponseOrError<OauthToken>> {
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
   * Fetches the user that the token belongs to. Defaults to the signed-in user's token. Throws a `Refusal` if the token
   * isn't valid, and another error if the service couldn't check it.
   */
  async fetchUser(token?: string): Promise<{ response: StoredUser }> {
    const request = { headers: RequestClass.headers(token) };
    return fetchAndRead(`${RequestClass.host()}/session`, request, async (reply) => {
      if (reply.status === 401) throw new Refusal();
      throwIfUnavailable(reply);
      const body: unknown = await reply.json();
      // In a browser, the service can return a user because of a session cookie. Without a token, treat this user as
      // signed out.
      if (!token && !RequestClass.token) throw new Refusal();
      const user = parseUser(body);
      if (user) return { response: user };
      throw getRefusalReason(body) ? new Refusal() : new NoResponseError('unreadable');
    });
  },
};
