export type GoogleClientIds = {
  webClientId: string;
  iosClientId: string;
  /** The address that Google proposes. */
  loginHint?: string;
};

/** The code is for the service, which exchanges it; it may be empty. */
export type GoogleAnswer =
  | { serverAuthCode: string; error?: undefined }
  | { serverAuthCode?: undefined; error: 'cancelled' | 'unavailable' | 'failed' };
