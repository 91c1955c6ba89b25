import { throwIfUnavailable } from '@/core/failureText';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toCamelCaseKeys, toSnakeCaseKeys } from '@/records/keyCase';
import type { AuthServices, NoAuthServices, CredentialsError } from '@/records/signInReplies';
import { hasKey } from '../replies/hasKey';

type AccountProps = {
  clientId: string;
  clientSecret: string;
  /** When the service stops accepting this request, in milliseconds since the epoch. */
  expiry: number;
  /** For signing in, this can also be a username. */
  email: string;
  password: string;
  tenantId: number;
};

export type Credentials = {
  accessToken: string;
  expiresIn: number;
  refreshToken: string;
  tokenType: 'bearer';
};

/** Fetches the sign-in methods of an account. */
export const fetchAuthServices = createRestRequestData<
  { emailOrUsername: string },
  AuthServices | NoAuthServices
>({
  path: '/api/auth/app_login',
  searchParams: toSnakeCaseKeys,
  extraHeaders: { 'Content-Type': 'application/json' },
  authorization: { type: 'forceUnauthorized' },
  async processResponse(response) {
    // Without this check, an outage would look like an unknown account.
    throwIfUnavailable(response);
    return toCamelCaseKeys(await response.json());
  },
});

export const isSuccessfulFetchAuthServicesReply = (reply: unknown): reply is AuthServices =>
  hasKey(reply, 'data');

export const logInWithEmailPassword = createRestRequestData<
  AccountProps,
  Credentials | CredentialsError
>({
  method: 'post',
  path: '/api/auth/app_login',
  body: toSnakeCaseKeys,
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});

export const isSuccessfulLoginWithEmailPasswordReply = (reply: unknown): reply is Credentials =>
  hasKey(reply, 'accessToken');

export const signupWithEmailPassword = createRestRequestData<
  AccountProps,
  { credentials: Credentials } | CredentialsError
>({
  method: 'post',
  path: '/api/auth/app_signup',
  body: toSnakeCaseKeys,
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});

export const isSuccessfulSignupWithEmailPasswordReply = (
  reply: unknown,
): reply is { credentials: Credentials } =>
  hasKey(reply, 'credentials') && hasKey(reply.credentials, 'accessToken');
