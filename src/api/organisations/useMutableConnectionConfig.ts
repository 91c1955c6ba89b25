import { useCallback } from 'react';
import { AppConstants } from '@/core/AppConstants';
import { ConnectionConfigStore, useConnectionConfig } from '@/core/connection/connectionConfig';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchTenantDetails, isSuccessfulFetchTenantDetailsReply } from './tenants';
import { organisationLabel } from './organisationLabel';

const { setServer, setTenant } = ConnectionConfigStore.getState();

// The choice made last counts. A late answer to another would lead the next person's requests to that organisation.
let choices = 0;

export function resetToNativeTenant() {
  choices += 1;
  setTenant(null);
}

/** The connection, with what changes it. */
export function useMutableConnectionConfig() {
  const client = useApiClient();
  const config = useConnectionConfig();

  const updateTenant = useCallback(
    async (organisation: string) => {
      const choice = (choices += 1);
      const reply = await client.request(fetchTenantDetails, {
        subdomain: organisationLabel(organisation),
        clientId: AppConstants.appId,
      });
      if (!isSuccessfulFetchTenantDetailsReply(reply)) throw new Error(reply.error);
      const tenant = reply[0] ?? null;
      if (choice === choices) setTenant(tenant);
      return tenant;
    },
    [client],
  );

  return { ...config, setServer, updateTenant, resetToNativeTenant };
}
