import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';
import type { AuthServices, NoAuthServices, PasswordError } from '@/records/signInReplies';
import { hasMember } from '../replies/hasMember';

type AccountProps = {
  clientId: string;
  clientSecret: string;
  /** In milliseconds since the epoch. */
  expiry: number;
  /** Or a user name, to log in. */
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

/** Tells which ways to sign in an account has. */
export const fetchAuthServices = createRestRequestData<
  { emailOrUsername: string },
  AuthServices | NoAuthServices
>({
  path: '/api/auth/app_login',
  searchParams: toSnakeCaseKeys,
  extraHeaders: { 'Content-Type': 'application/json' },
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});

export const isSuccessfulFetchAuthServicesReply = (reply: unknown): reply is AuthServices =>
  hasMember(reply, 'data');

export const logInWithEmailPassword = createRestRequestData<
  AccountProps,
  Credentials | PasswordError
>({
  method: 'post',
  path: '/api/auth/app_login',
  body: toSnakeCaseKeys,
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});

export const isSuccessfulLoginWithEmailPasswordReply = (reply: unknown): reply is Credentials =>
  hasMember(reply, 'accessToken');

export const signupWithEmailPassword = createRestRequestData<
  AccountProps,
  { credentials: Credentials } | PasswordError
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
  hasMember(reply, 'credentials') && hasMember(reply.credentials, 'accessToken');
