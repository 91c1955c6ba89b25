import { useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { agentHeaders, type HeaderRecord } from '../requests/hostAndHeaders';
import { ApiClient } from '../rest/ApiClient';
import { ApiClientProvider } from '../rest/ApiClientProvider';
import { selectToken } from '../store/selectors';
import { getStore } from '../store/store';
import { getCurrentServer, getCurrentTenant, useConnectionConfig } from './connectionConfig';
import { hostUrl } from './hostUrl';

/**
 * Returns an API client for the selected organisation or server, for code outside React. Pass `tenant: null` to send
 * requests to the main site even if an organisation is selected.
 */
export function getApiClient({ tenant = getCurrentTenant() } = {}): ApiClient {
  const { rootHostName, apiClientInjectedHeaders } = getCurrentServer();
  const host = tenant?.domainName ?? rootHostName;
  const token = selectToken(getStore().getState());
  return new ApiClient(hostUrl(host), clientOptions(apiClientInjectedHeaders, token));
}

const clientOptions = (serverHeaders: HeaderRecord | undefined, token: string | null) => ({
  injectedHeaders: {
    ...serverHeaders,
    ...agentHeaders,
    ...(token && { Authorization: `Bearer ${token}` }),
  },
});

/**
 * Provides an API client for the selected organisation or server. Every new client reruns the hooks that depend on it,
 * so create one only when the host, the token or the headers change.
 */
export function ApiClientContainer({ children }: { children: ReactNode }) {
  const { tenant, rootHostName, apiClientInjectedHeaders } = useConnectionConfig();
  // `useSelector` doesn't work here, because the store's provider is mounted inside this component.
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
