import type { LoginMethod } from './LoginMethod';

/** The sign-in methods available to an account or an organisation. */
export type AuthServices = { data: { attributes: { loginMethods: LoginMethod[] } } };

/** The service's reply if it returns no sign-in methods. Some refusals have no `errors`. */
export type NoAuthServices = {
  errors?: { status: string; title: string; code: 'NO_USER' | 'SUSPENDED_ACCOUNT' }[];
};

/** The service's reply if it refuses to sign in or register a user. */
export type CredentialsError = {
  error: string;
  errorCode:
    | 'NO_USER'
    | 'SUSPENDED_ACCOUNT'
    | 'WRONG_PASSWORD'
    | 'PASSWORD_TOO_SHORT'
    | 'EMAIL_ALREADY_IN_USE'
    | 'INVALID_ATTRIBUTE';
};
