import { AppVersion } from '../AppVersion';
import { getCurrentServer, getCurrentTenant } from '../connection/connectionConfig';
import { isServiceUrl } from '../connection/getAllowedHeaders';
import { hostUrl } from '../connection/hostUrl';
import { Settings } from '../Settings';
import { getStore } from '../store/store';

export type HeaderRecord = Record<string, string>;

// Call these for each request instead of storing their results, because the user and the server can change.
export const getAppSlice = () => getStore().getState().app;
export const getRootHost = () => getCurrentServer().rootHostName;
export const getTenantHost = () => getCurrentTenant()?.domainName || getRootHost();

/** The base URL for requests with a relative path. */
export const host = () => hostUrl(getTenantHost());

export const userPage = () => `${host()}/${getAppSlice().user?.username || '_'}`;

/** Headers that identify the app. They may be sent to any host. */
export const agentHeaders: HeaderRecord = {
  'X-Application-Agent': Settings.APPLICATION_AGENT,
  'User-Agent': Settings.USER_AGENT,
  'KV-Mobile-Version': AppVersion.current.toString(),
};

export function headers(token = getAppSlice().token): HeaderRecord {
  const injected = Object.entries(getCurrentServer().apiClientInjectedHeaders ?? {});
  return {
    ...agentHeaders,
    ...Object.fromEntries(injected.map(([name, value]) => [name.toLowerCase(), value])),
    ...(token && { Authorization: `Bearer ${token}` }),
  };
}

/** Returns URLs of the service unchanged, and treats any other text as a path on the current host. */
export function url(text: string): string {
  if (/^https?:\/\//i.test(text) && isServiceUrl(text)) return text;
  return `${host()}${text.startsWith('/') ? '' : '/'}${text}`;
}
