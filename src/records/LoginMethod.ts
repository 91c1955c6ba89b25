/** A sign-in method: "password", a provider's name, or an organisation's own SAML provider. */
export type LoginMethod = {
  name: string;
  /** Only set for SAML providers: the button's label and logo, and the URL of the sign-in page. */
  displayName?: string;
  logo?: string;
  url?: string;
};
