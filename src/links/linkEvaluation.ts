/**
 * The kinds of pages that a link can open. `evaluateUrl` doesn't return `NONEXISTENCE_PROFILE` or
 * `DEV_MENU_CUSTOM_SERVER` yet.
 */
export enum Result {
  ABOUT_BLANK = 'ABOUT_BLANK',
  AUTH_ONLY = 'AUTH_ONLY',
  AUTH_LOGIN = 'AUTH_LOGIN',
  AUTH_LOGOUT = 'AUTH_LOGOUT',
  AUTH_LOGGED_OUT = 'AUTH_LOGGED_OUT',
  AUTH_START = 'AUTH_START',
  AUTH_SIGNUP = 'AUTH_SIGNUP',
  AUTH_ORG_LOGIN_REDIRECT = 'AUTH_ORG_LOGIN_REDIRECT',
  AUTH_FORGET_ORG_USER = 'AUTH_FORGET_ORG_USER',
  AUTH_GOOGLE = 'AUTH_GOOGLE',
  AUTH_GOOGLE_KINDLE = 'AUTH_GOOGLE_KINDLE',
  AUTH_FACEBOOK = 'AUTH_FACEBOOK',
  AUTH_COMPLETE = 'AUTH_COMPLETE',
  AUTH_OAUTH2_CODE = 'AUTH_OAUTH2_CODE',
  AUTH_OAUTH2_PROMPT = 'AUTH_OAUTH2_PROMPT',
  OAUTH_AUTHORIZE = 'OAUTH_AUTHORIZE',
  AUTH_DASHBOARD = 'AUTH_DASHBOARD',
  AUTH_SKOLETUBE = 'AUTH_SKOLETUBE',
  AUTH_MICROSOFT = 'AUTH_MICROSOFT',
  APPROVE_REQUEST_ACCESS = 'APPROVE_REQUEST_ACCESS',
  CORKEL = 'CORKEL',
  INACCESSIBLE_CORKEL = 'INACCESSIBLE_CORKEL',
  PROFILE = 'PROFILE',
  NONEXISTENCE_PROFILE = 'NONEXISTENCE_PROFILE',
  JOIN_BY_QR = 'JOIN_BY_QR',
  WISH = 'WISH',
  DEVELOPMENT_CLIENT = 'DEVELOPMENT_CLIENT',
  DEV_MENU_CUSTOM_SERVER = 'DEV_MENU_CUSTOM_SERVER',
  UNKNOWN = 'UNKNOWN',
}

/** Which of these fields are set depends on the kind of page. */
export type LinkDetails = {
  uri?: string;
  corkel?: unknown;
  wishId?: number;
  username?: string;
  librarySlug?: string;
  tenantedHostName?: string | null;
  tenantId?: string;
  clientId?: string;
  code?: string;
  userId?: string;
  host?: string;
  env?: string;
  error?: unknown;
  /** Set if the service didn't respond. The link may still be valid. */
  failure?: unknown;
};

export type LinkEvaluation = { result: Result; extra?: LinkDetails };
