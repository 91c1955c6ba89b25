import type { LoginMethod } from './LoginMethod';

/** An organisation as its lookup tells it, with the service's own keys: the sign-in screens hand it on. */
export type TenantRecord = {
  id: number;
  name: string;
  domain_name: string;
  assets?: { home_logo?: string | null } | null;
  enable_apple_login?: boolean;
  enable_google_login?: boolean;
  enable_office365_login?: boolean;
  enable_skoletube_login?: boolean;
  /** Added by the lookup, since only the organisation's own host knows them. */
  loginMethods: LoginMethod[];
};
