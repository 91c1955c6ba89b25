import { useCallback } from 'react';
import { AppConstants } from '@/core/AppConstants';
import { ConnectionConfigStore, useConnectionConfig } from '@/core/connection/connectionConfig';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchTenantDetails, isSuccessfulFetchTenantDetailsReply } from './tenants';
import { getOrganisationSubdomain } from './getOrganisationSubdomain';

const { setServer, setTenant } = ConnectionConfigStore.getState();

// Incremented each time an organisation is selected or cleared, so that a late reply to an earlier choice can't replace
// the current one.
let lastChoice = 0;

export function resetToNativeTenant() {
  lastChoice += 1;
  setTenant(null);
}

/** Like `useConnectionConfig`, but with functions to change the server and the organisation. */
export function useMutableConnectionConfig() {
  const client = useApiClient();
  const config = useConnectionConfig();

  const updateTenant = useCallback(
    async (organisation: string) => {
      const choice = (lastChoice += 1);
      const reply = await client.request(fetchTenantDetails, {
        subdomain: getOrganisationSubdomain(organisation),
        clientId: AppConstants.appId,
      });
      if (!isSuccessfulFetchTenantDetailsReply(reply)) throw new Error(reply.error);
      const tenant = reply[0] ?? null;
      if (choice === lastChoice) setTenant(tenant);
      return tenant;
    },
    [client],
  );

  return { ...config, setServer, updateTenant, resetToNativeTenant };
}
