export type GoogleClientIds = {
  webClientId: string;
  iosClientId: string;
  /** The email address to suggest in Google's sign-in form. */
  loginHint?: string;
};

/** The service uses the code to look up the user's Google account. The code is empty if Google didn't return one. */
export type GoogleSignInResult =
  | { serverAuthCode: string; error?: undefined }
  | { serverAuthCode?: undefined; error: 'cancelled' | 'unavailable' | 'failed' };
