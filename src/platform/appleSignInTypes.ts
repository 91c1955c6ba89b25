export type AppleAccount = {
  authorizationCode: string;
  identityToken: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  error?: undefined;
};

export type AppleAnswer =
  | AppleAccount
  | { identityToken?: undefined; error: 'cancelled' | 'failed' | 'unavailable' | 'unknown' };
