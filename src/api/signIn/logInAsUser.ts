import { createRestRequestData } from '@/core/rest/createRestRequestData';

/**
 * Exchanges the token from a support link for an access token. Developers open such links to sign in as another user.
 */
export const logInAsUser = createRestRequestData<
  { token: string; clientId: string },
  { accessToken: string; tenantDomain: string; tenantId: number; userId: number }
>({
  method: 'post',
  path: '/auth/mobile_login_as_user',
  body: ({ token, clientId }) => ({
    verification_token: token,
    client_id: clientId,
    matching_purpose: 'login_as_url',
  }),
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});
