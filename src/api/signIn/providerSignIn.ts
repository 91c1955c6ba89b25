import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';

// These requests exchange a sign-in provider's token or code for the service's own credentials.

type Exchange<Name extends string> =
  | ({ [name in Name]: string } & { error?: undefined })
  | ({ [name in Name]?: undefined } & { error: string });

export const exchangeAppleToken = createRestRequestData<
  {
    authType: 'signup' | 'login';
    clientSecret: string;
    clientId: string;
    authCode: string;
    idToken: string;
    firstName?: string;
    lastName?: string;
    tenantId: number;
    email?: string;
  },
  Exchange<'accessToken'>
>({
  method: 'post',
  path: ({ authType }) => `/auth/apple/exchange/${authType}`,
  body: toSnakeCaseKeys,
  processResponse: 'toCamelCaseKeys',
});

/** Returns a code that `requestOauthToken` can exchange for an access token. */
export const exchangeGoogleAuthCode = createRestRequestData<
  { signature: string; tenantId: number; authCode: string },
  Exchange<'code'>
>({
  method: 'post',
  path: '/auth/google_oauth2/exchange',
  body: toSnakeCaseKeys,
  processResponse: 'toCamelCaseKeys',
});

export const exchangeMicrosoftAuthCode = createRestRequestData<
  { signature: string; clientId: string; tenantId: number; msToken: string },
  Exchange<'code'>
>({
  method: 'post',
  path: '/auth/ms_graph/exchange',
  body: toSnakeCaseKeys,
  processResponse: 'toCamelCaseKeys',
});

/** Despite its name, the returned `accessToken` is a code for `requestOauthToken`, not the final token. */
export const exchangeSkoletubeAuthCode = createRestRequestData<
  {
    expiry: number;
    clientSecret: string;
    clientId: string;
    skoletubeKey: string;
    tenantId: number;
  },
  Exchange<'accessToken'>
>({
  method: 'post',
  path: '/auth/skoletube/exchange',
  body: toSnakeCaseKeys,
  processResponse: 'toCamelCaseKeys',
});
