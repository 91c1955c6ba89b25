import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';
import type { AuthServices } from '@/records/signInReplies';
import type { Tenant } from '@/records/Tenant';

export type TenantDetails = Tenant & {
  membership: string;
  enableAppleLogin: boolean;
  enableGoogleLogin: boolean;
  enableOffice365Login: boolean;
  enableSkoletubeLogin: boolean;
  autoCreateAccounts: boolean;
  alternateUserDomains: string;
  defaultWallPrivacy: string;
};

type FetchTenantDetailsReply = TenantDetails[] | { error: string };

export const fetchTenantDetails = createRestRequestData<
  { subdomain: string; clientId: string },
  FetchTenantDetailsReply
>({
  path: '/api/tenants',
  searchParams: toSnakeCaseKeys,
  extraHeaders: { 'Content-Type': 'application/json' },
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});

export const isSuccessfulFetchTenantDetailsReply = (
  reply: FetchTenantDetailsReply,
): reply is TenantDetails[] => Array.isArray(reply);

/** Send this to the organisation's own host, because no other host returns its sign-in methods. */
export const fetchTenantLoginMethods = createRestRequestData<
  { hostname?: string },
  AuthServices | { error: string }
>({
  path: '/api/auth/app_login',
  hostname: ({ hostname }) => (hostname ? { type: 'override', hostname } : { type: 'default' }),
  extraHeaders: { 'Content-Type': 'application/json' },
  authorization: { type: 'forceUnauthorized' },
  processResponse: 'toCamelCaseKeys',
});
