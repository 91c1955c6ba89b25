type AppleAccount = {
  authorizationCode: string;
  identityToken: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  error?: undefined;
};

type AppleError =
  'cancelled' | 'failed' | 'invalidResponse' | 'errorNotHandled' | 'unavailable' | 'unknown';

export type AppleSignInResult = AppleAccount | { identityToken?: undefined; error: AppleError };
