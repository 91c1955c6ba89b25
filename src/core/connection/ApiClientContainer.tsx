import { createRef, useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { AppConstants } from '../AppConstants';
import { AppVersion } from '../AppVersion';
import type { ApiClient } from '../rest/ApiClient';
import { ApiClientProvider } from '../rest/ApiClientProvider';
import { selectToken } from '../store/selectors';
import { getStore } from '../store/store';
import { useConnectionConfig } from './connectionConfig';
import { hostUrl } from './hostUrl';

const apiClientRef = createRef<ApiClient>();

/** The newest client, for code that is no view. */
export function getApiClient(): ApiClient {
  if (!apiClientRef.current) {
    throw new Error(
      'ApiClient is not ready or ApiClientContainer is not present in the component hierarchy',
    );
  }
  return apiClientRef.current;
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

  const options = useMemo(() => {
    const version = AppVersion.current.oldVersionString;
    const injectedHeaders = new Headers(apiClientInjectedHeaders);
    injectedHeaders.append('User-Agent', AppConstants.userAgent(version));
    injectedHeaders.append('X-Application-Agent', AppConstants.applicationAgent(version));
    if (token) injectedHeaders.append('Authorization', `Bearer ${token}`);
    injectedHeaders.append('KV-Mobile-Version', AppVersion.current.toString());
    return { injectedHeaders };
  }, [apiClientInjectedHeaders, token]);

  return (
    <ApiClientProvider
      ref={apiClientRef}
      host={hostUrl(tenant?.domainName ?? rootHostName)}
      options={options}
    >
      {children}
    </ApiClientProvider>
  );
}
