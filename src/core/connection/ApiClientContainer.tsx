import { useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { AppConstants } from '../AppConstants';
import { AppVersion } from '../AppVersion';
import { ApiClient } from '../rest/ApiClient';
import { ApiClientProvider } from '../rest/ApiClientProvider';
import { selectToken } from '../store/selectors';
import { getStore } from '../store/store';
import { getCurrentServer, getCurrentTenant, useConnectionConfig } from './connectionConfig';
import { hostUrl } from './hostUrl';

/**
 * The client of this moment, for code that is no view: it must not depend on which of the app's roots is open. Without a
 * tenant it asks the main site, whatever organisation is selected.
 */
export function getApiClient({ tenant = getCurrentTenant() } = {}): ApiClient {
  const { rootHostName, apiClientInjectedHeaders } = getCurrentServer();
  const host = tenant?.domainName ?? rootHostName;
  const token = selectToken(getStore().getState());
  return new ApiClient(hostUrl(host), clientOptions(apiClientInjectedHeaders, token));
}

function clientOptions(serverHeaders: HeadersInit | undefined, token: string | null) {
  const version = AppVersion.current.oldVersionString;
  const injectedHeaders = new Headers(serverHeaders);
  injectedHeaders.append('User-Agent', AppConstants.userAgent(version));
  injectedHeaders.append('X-Application-Agent', AppConstants.applicationAgent(version));
  if (token) injectedHeaders.append('Authorization', `Bearer ${token}`);
  injectedHeaders.append('KV-Mobile-Version', AppVersion.current.toString());
  return { injectedHeaders };
}

/**
 * Gives the views a client for the selected organisation or server. Whoever depends on the client
 * runs again when it changes, so a new one is built only for another host, token or set of headers.
 */
export function ApiClientContainer({ children }: { children: ReactNode }) {
  const { tenant, rootHostName, apiClientInjectedHeaders } = useConnectionConfig();
  // The store itself is followed: its provider lies further inside.
  const store = getStore();
  const token = useSyncExternalStore(store.subscribe, () => selectToken(store.getState()));

  const options = useMemo(
    () => clientOptions(apiClientInjectedHeaders, token),
    [apiClientInjectedHeaders, token],
  );

  return (
    <ApiClientProvider host={hostUrl(tenant?.domainName ?? rootHostName)} options={options}>
      {children}
    </ApiClientProvider>
  );
}
