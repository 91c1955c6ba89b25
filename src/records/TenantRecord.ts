import type { LoginMethod } from './LoginMethod';

/** An organisation, as returned by "/api/tenants". Its keys keep the service's snake_case. */
export type TenantRecord = {
  id: number;
  name: string;
  domain_name: string;
  assets?: { home_logo?: string | null } | null;
  enable_apple_login?: boolean;
  enable_google_login?: boolean;
  enable_office365_login?: boolean;
  enable_skoletube_login?: boolean;
  /** Fetched with a separate request, because only the organisation's own host returns them. */
  loginMethods: LoginMethod[];
};
