import { AppVersion } from '../AppVersion';
import { getCurrentServer, getCurrentTenant } from '../connection/connectionConfig';
import { isOwnAddress } from '../connection/headersFor';
import { hostUrl } from '../connection/hostUrl';
import { Settings } from '../Settings';
import { getStore } from '../store/store';

export type HeaderRecord = Record<string, string>;

// Read afresh for each request: a sign-in or another server applies to the next one at once.
export const getApp = () => getStore().getState().app;
export const getDomain = () => getCurrentServer().rootHostName;
export const getTenant = () => getCurrentTenant()?.domainName || getDomain();

/** The base of every relative path. */
export const host = () => hostUrl(getTenant());

export const userPage = () => `${host()}/${getApp().user?.username || '_'}`;

/** Every host may know which app asks. */
export const agentHeaders: HeaderRecord = {
  'X-Application-Agent': Settings.APPLICATION_AGENT,
  'User-Agent': Settings.USER_AGENT,
  'KV-Mobile-Version': AppVersion.current.toString(),
};

export function headers(token = getApp().token): HeaderRecord {
  const injected = Object.entries(getCurrentServer().apiClientInjectedHeaders ?? {});
  return {
    ...agentHeaders,
    ...Object.fromEntries(injected.map(([name, value]) => [name.toLowerCase(), value])),
    ...(token && { Authorization: `Bearer ${token}` }),
  };
}

/** An address of the service stays as it is; anything else is a path on the current host. */
export function url(text: string): string {
  if (/^https?:\/\//i.test(text) && isOwnAddress(text)) return text;
  return `${host()}${text.startsWith('/') ? '' : '/'}${text}`;
}
