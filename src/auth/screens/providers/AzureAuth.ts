import { randomUUID } from 'expo-crypto';
import { exchange } from '@/core/connection/exchange';
import { Settings } from '@/core/Settings';
import { configuration } from '@/platform/configuration';

const { clientId, clientSecret, redirectUri, scope } = Settings.MICROSOFT_CREDENTIALS;
const endpoint = `https://${configuration.microsoftSignInHost}/common/oauth2/v2.0`;

/** Microsoft's half of a sign-in: a page that answers with a code, and the token that the code is worth. */
export const AzureAuth = {
  /** Where the pages end. It is never loaded, since only the code is wanted. */
  authRedirectUri: redirectUri,

  /** The page of one sign-in. Its answer brings the same `state`, which nobody else knows. */
  createAuthUrl: (state: string) =>
    `${endpoint}/authorize?${new URLSearchParams({
      client_id: clientId,
      response_type: 'code',
      redirect_uri: redirectUri,
      scope,
      response_mode: 'query',
      nonce: randomUUID(),
      state,
    })}`,

  /** The code, from the address at which the page of this sign-in ends. */
  codeFrom(url: string, state: string): string | null {
    if (!url.startsWith(redirectUri)) return null;
    const { searchParams } = new URL(url);
    return searchParams.get('state') === state ? searchParams.get('code') : null;
  },

  async getTokenFromCode(code: string): Promise<{ accessToken: string; refreshToken: string }> {
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams({
        client_id: clientId,
        client_secret: clientSecret,
        code,
        grant_type: 'authorization_code',
        redirect_uri: redirectUri,
        response_mode: 'form_post',
        nonce: randomUUID(),
      }).toString(),
    };
    return exchange(`${endpoint}/token`, request, async (reply) => {
      const { access_token: accessToken, refresh_token: refreshToken } = await reply.json();
      return { accessToken, refreshToken };
    });
  },
};
