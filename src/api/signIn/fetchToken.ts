import { createHttpRequestFactory } from '@/core/http/createHttpRequestFactory';

type TokenProps = { code: string; codeVerifier: string; clientId: string; clientSecret: string };

/** Exchanges the one-time code from a sign-in page for an access token. */
export const fetchToken = createHttpRequestFactory((props: TokenProps) => ({
  endpoint: '/auth/app_pkce_token',
  method: 'POST',
  body: new URLSearchParams({
    code: props.code,
    code_verifier: props.codeVerifier,
    grant_type: 'authorization_code',
    client_id: props.clientId,
    client_secret: props.clientSecret,
  }).toString(),
  configureHeaders: (headers) => headers.set('Content-Type', 'application/x-www-form-urlencoded'),
  processResponse: async (response) => {
    if (!response.ok) {
      throw new Error(`[fetchToken] Failed to retrieve token: ${response.statusText}`);
    }
    // Validate the reply by hand so that the welcome screen doesn't have to load Zod.
    const { access_token, token_type } = await response.json();
    if (typeof access_token !== 'string' || typeof token_type !== 'string') {
      throw new Error('[fetchToken] The reply contains no token');
    }
    return { access_token, token_type };
  },
}));
