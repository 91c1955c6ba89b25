import type { AuthServices, NoAuthServices } from '@/records/signInReplies';
import type { TenantRecord } from '@/records/TenantRecord';
import type { LoginMode } from '../navigation/routes';
import type { StoredUser } from './appState';

export type TenantLookup = {
  /** As it was typed: a label, or the whole host. */
  tenantedHost: string;
  handleSuccessReply: (tenant: TenantRecord) => void;
  setInvalidDomain: () => void;
};

export type AuthServicesLookup = {
  /** Or a user name. */
  email: string;
  loginMode?: LoginMode;
  user?: StoredUser | null;
  handleSuccessReply: (reply: AuthServices) => void;
  handleFailureReply: (reply: NoAuthServices) => void;
};

/** What the sign-ins through a provider have in common. */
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

/** `code` is the server auth code that Google gave the app. */
export type GoogleSignIn = ProviderSignIn & { code: string; tenantId: number };

/** `token` is Microsoft's, not the service's. */
export type MicrosoftSignIn = ProviderSignIn & { token: string; tenantId: number };

/** `key` ends the link with which Skoletube opens the app. */
export type SkoletubeSignIn = { key: string; tenantId: number };
