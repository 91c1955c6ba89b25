import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** Exchanges the token of a support login link for an access token. */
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
