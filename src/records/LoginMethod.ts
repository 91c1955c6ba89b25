/** One way to sign in to an account: "password", a provider's name, or an organisation's own SAML provider. */
export type LoginMethod = {
  name: string;
  /** SAML providers only: the button's label and picture, and the address of the sign-in page. */
  displayName?: string;
  logo?: string;
  url?: string;
};
