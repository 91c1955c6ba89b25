/** A way to sign in: with a password, with a provider such as Google, or with an organisation's own SAML provider. */
export type LoginMethod = {
  name: string;
  /** The button's label. Only SAML providers have this field and the ones below. */
  displayName?: string;
  logo?: string;
  /** The URL of the sign-in page. */
  url?: string;
};
