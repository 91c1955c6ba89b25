import { AppVersion } from '../AppVersion';
import { Settings } from '../Settings';

/** The signed-in user as returned by "/session", with the service's own keys. */
export type StoredUser = {
  id?: number | string;
  username?: string | null;
  email?: string | null;
  lang?: string | null;
  role?: string | null;
  status?: string | null;
  beta?: boolean;
  created_at?: string;
  registered_at?: string | null;
  tenant_id?: number;
  quota?: { advertized_max_upload_megabytes?: number; max_upload_megabytes?: number };
  [key: string]: unknown;
};

/** A board as returned by the service. Code that needs more than the ID has to parse it. */
export type BoardRecord = { id: number; [key: string]: unknown };
export type BoardLists = Record<string, BoardRecord[]>;

export type AppSliceState = {
  user: StoredUser | null;
  token: string | null;
  authScreen: string | null;
  logInProcess: 'NONE' | 'ONGOING';
  hostName: string | null;
  hostHTTP: string | null;
  tenantedHostName: string | null;
  rootHostName: string;
  serverStatus: number;
  server: { host: string | null; http: string | null };
  deferredLink: string | null;
  referralCode: string | null;
  isInitialLaunch: boolean;
  updateAvailable: boolean;
  review: { downloaded: string; version: string; clicked: boolean; shown: boolean };
  /** The link to open after the next sign-in. */
  requestAccess: {
    flowType: 'login' | 'signup' | null;
    url: string | null;
    /** The last user for whom the app opened this link. It doesn't open again for the same user. */
    followedBy?: StoredUser['id'];
  };
  lastSearchSection: string;
  corkels: BoardLists;
  /** The language chosen on the signed-out screens. If null, they use the device's language. */
  authLang: string | null;
};

export const initialAppState: AppSliceState = {
  user: null,
  token: null,
  authScreen: null,
  logInProcess: 'NONE',
  hostName: Settings.HOST_NAME,
  hostHTTP: Settings.HOST_HTTP,
  tenantedHostName: null,
  rootHostName: Settings.HOST_NAME,
  serverStatus: 200,
  server: { host: null, http: null },
  deferredLink: null,
  referralCode: null,
  isInitialLaunch: true,
  updateAvailable: false,
  review: {
    downloaded: new Date().toString(),
    version: AppVersion.current.toString(),
    clicked: false,
    shown: false,
  },
  requestAccess: { flowType: null, url: null },
  lastSearchSection: 'images',
  corkels: {
    recent: [],
    made: [],
    shared: [],
    liked: [],
    gallery: [],
    network: [],
    archived: [],
  },
  authLang: null,
};
