import { useCallback } from 'react';
import { AppConstants } from '@/core/AppConstants';
import { ConnectionConfigStore, useConnectionConfig } from '@/core/connection/connectionConfig';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchTenantDetails, isSuccessfulFetchTenantDetailsReply } from './tenants';
import { organisationLabel } from './organisationLabel';

const { setServer, setTenant } = ConnectionConfigStore.getState();
const resetToNativeTenant = () => setTenant(null);

/** The connection, with what changes it. */
export function useMutableConnectionConfig() {
  const client = useApiClient();
  const config = useConnectionConfig();

  const updateTenant = useCallback(
    async (organisation: string) => {
      const reply = await client.request(fetchTenantDetails, {
        subdomain: organisationLabel(organisation),
        clientId: AppConstants.appId,
      });
      if (!isSuccessfulFetchTenantDetailsReply(reply)) throw new Error(reply.error);
      const tenant = reply[0] ?? null;
      setTenant(tenant);
      return tenant;
    },
    [client],
  );

  return { ...config, setServer, updateTenant, resetToNativeTenant };
}
