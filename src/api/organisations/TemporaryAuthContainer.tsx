import { useEffect, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { selectTenantedHostName } from '@/core/store/selectors';
import { useMutableConnectionConfig } from './useMutableConnectionConfig';

/** Selects the organisation whose host name was stored when the user signed in. */
export function TemporaryAuthContainer({ children }: { children: ReactNode }) {
  const { tenantedDomainSuffix, updateTenant, resetToNativeTenant } = useMutableConnectionConfig();
  const hostName = useSelector(selectTenantedHostName);
  // A server without organisations has an empty suffix, and `endsWith('')` is true for every host.
  const isOrganisation = tenantedDomainSuffix !== '' && hostName?.endsWith(tenantedDomainSuffix);
  const subdomain = isOrganisation ? hostName?.split('.')[0] : undefined;

  useEffect(() => {
    if (subdomain)
      updateTenant(subdomain).catch(() => {}); // keep the organisation that was selected before
    else resetToNativeTenant();
  }, [subdomain, updateTenant, resetToNativeTenant]);

  return children;
}
