import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';

/** Turns the token of a support login link into an access token. */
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

export const submitContactForm = createRestRequestData<
  { clientId: string; name: string; email: string; message: string; contactReason: string },
  { redirectTo: string }
>({
  method: 'post',
  path: '/api/contact-us/mail',
  body: ({ contactReason, ...form }) => toSnakeCaseKeys({ ...form, selected: contactReason }),
  processResponse: 'toCamelCaseKeys',
});
