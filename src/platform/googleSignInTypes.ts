export type GoogleClientIds = {
  webClientId: string;
  iosClientId: string;
  /** The email address that Google suggests. */
  loginHint?: string;
};

/** The service exchanges the code for the user's Google account. The code may be empty. */
export type GoogleSignInResult =
  | { serverAuthCode: string; error?: undefined }
  | { serverAuthCode?: undefined; error: 'cancelled' | 'unavailable' | 'failed' };
