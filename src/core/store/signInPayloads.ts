import type { AuthServices, NoAuthServices } from '@/records/signInReplies';
import type { TenantRecord } from '@/records/TenantRecord';
import type { LoginMode } from '../navigation/routes';
import type { StoredUser } from './appSlice';

export type TenantLookup = {
  /** What the user typed: either the organisation's subdomain or its full host name. */
  tenantedHost: string;
  handleSuccessReply: (tenant: TenantRecord) => void;
  setInvalidDomain: () => void;
};

export type AuthServicesLookup = {
  /** An email address or a username. */
  email: string;
  loginMode?: LoginMode;
  user?: StoredUser | null;
  handleSuccessReply: (reply: AuthServices) => void;
  handleFailureReply: (reply: NoAuthServices) => void;
};

export type ProviderSignIn = { loginMode?: LoginMode };

export type AppleSignIn = ProviderSignIn & {
  data: {
    authorizationCode: string;
    identityToken: string;
    firstName?: string;
    lastName?: string;
    email?: string;
    authType: 'login' | 'signup';
    tenantId: number;
  };
};

/** `code` is the server auth code from Google. */
export type GoogleSignIn = ProviderSignIn & { code: string; tenantId: number };

/** `token` is from Microsoft, not from the service. */
export type MicrosoftSignIn = ProviderSignIn & { token: string; tenantId: number };

/** `key` is the last part of the link that Skoletube uses to open the app. */
export type SkoletubeSignIn = { key: string; tenantId: number };
