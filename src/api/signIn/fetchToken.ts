import { z } from 'zod';
import { createHttpRequestFactory } from '@/core/http/createHttpRequestFactory';

type TokenProps = { code: string; codeVerifier: string; clientId: string; clientSecret: string };

const tokenSchema = z.object({ access_token: z.string(), token_type: z.string() });

/** Exchanges a one-time code of the sign-in pages for an access token. */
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
    return tokenSchema.parse(await response.json());
  },
}));
