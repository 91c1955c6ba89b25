import { RequestClass } from '@/core/requests/RequestClass';
import { send } from '@/core/requests/send';
import { Settings } from '@/core/Settings';
import type { StoredUser } from '@/core/store/appState';
import { answerOf, type Answer } from './answerOf';

type DeviceManagement = { host: string; user: string; hash: string };

export const UserApi = {
  /** Signs in whoever the device's management names. */
  exchangeMDMTokenForOauth: (device: DeviceManagement): Promise<Answer> =>
    answerOf(
      send(`${RequestClass.host()}/auth/mdm_exchange`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({
          corkel_mdm_host: device.host,
          corkel_mdm_user: device.user,
          corkel_mdm_hash: device.hash,
          client_id: Settings.APP_ID,
        }),
      }),
    ),

  /** Exchanges the code of a provider's sign-in for a token. A failed request is thrown. */
  // To be sent by the REST client, with its record of this request, once both are there.
  async requestOauthToken(code: string): Promise<Answer<{ accessToken: string }>> {
    const form = new FormData();
    form.append('client_id', Settings.APP_ID);
    form.append('client_secret', Settings.APP_SECRET);
    form.append('redirect_uri', `${RequestClass.redirectUriHost()}/auth/oauth2_code`);
    form.append('grant_type', 'authorization_code');
    form.append('code', code);
    const { Authorization, ...unauthorized } = RequestClass.headers();
    const reply = await send(`${RequestClass.host()}/oauth/token`, {
      method: 'POST',
      headers: unauthorized,
      body: form,
    });
    const { access_token, error_description } = await reply.json();
    return access_token
      ? { response: { accessToken: access_token } }
      : { error: error_description };
  },

  /** The signed-in user, or whoever the token belongs to. A refusal comes back as a "user", too. */
  async fetchUser(token?: string): Promise<{ response: StoredUser }> {
    const reply = await send(`${RequestClass.host()}/session`, {
      headers: RequestClass.headers(token),
    });
    return { response: await reply.json() };
  },
};
