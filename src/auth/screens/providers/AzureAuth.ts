import { randomUUID } from 'expo-crypto';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { Settings } from '@/core/Settings';
import { configuration } from '@/platform/configuration';

const { clientId, clientSecret, redirectUri, scope } = Settings.MICROSOFT_CREDENTIALS;
const endpoint = `https://${configuration.microsoftSignInHost}/common/oauth2/v2.0`;

/**
 * The two steps of signing in with Microsoft: a login page that returns a code, and a request that exchanges the code
 * for a token.
 */
export const AzureAuth = {
  /**
   * The URL to which the login page redirects at the end. This page doesn't need to load, because the app only reads
   * the code in the URL.
   */
  authRedirectUri: redirectUri,

  /** Returns the URL of the login page. The redirect repeats `state`, which proves that it belongs to this sign-in. */
  createAuthUrl: (state: string) =>
    `${endpoint}/authorize?${new URLSearchParams({
      client_id: clientId,
      response_type: 'code',
      redirect_uri: redirectUri,
      scope,
      response_mode: 'query',
      // Otherwise, Microsoft would reuse the account from the last attempt without asking.
      prompt: 'select_account',
      nonce: randomUUID(),
      state,
    })}`,

  /** Returns the code from the redirect URL, or null if the URL doesn't belong to this sign-in. */
  getCodeFromUrl(url: string, state: string): string | null {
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
    return fetchAndRead(`${endpoint}/token`, request, async (reply) => {
      const { access_token: accessToken, refresh_token: refreshToken } = await reply.json();
      return { accessToken, refreshToken };
    });
  },
};
