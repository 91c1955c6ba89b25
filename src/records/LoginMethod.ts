/** A sign-in method: "password", a provider's name, or an organisation's own SAML provider. */
export type LoginMethod = {
  name: string;
  /** The button's label. This field and those below are only set for SAML providers. */
  displayName?: string;
  logo?: string;
  /** The URL of the sign-in page. */
  url?: string;
};
