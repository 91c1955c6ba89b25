import { useEffect, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { selectTenantedHostName } from '@/core/store/selectors';
import { useMutableConnectionConfig } from './useMutableConnectionConfig';

/** Selects the organisation whose host name the sign-in left in the store. */
export function TemporaryAuthContainer({ children }: { children: ReactNode }) {
  const { tenantedDomainSuffix, updateTenant, resetToNativeTenant } = useMutableConnectionConfig();
  const hostName = useSelector(selectTenantedHostName);
  // A server of one's own may have no organisations, and so no suffix.
  const isOrganisation = tenantedDomainSuffix !== '' && hostName?.endsWith(tenantedDomainSuffix);
  const label = isOrganisation ? hostName?.split('.')[0] : undefined;

  useEffect(() => {
    if (label)
      updateTenant(label).catch(() => {}); // the organisation selected before stays
    else resetToNativeTenant();
  }, [label, updateTenant, resetToNativeTenant]);

  return children;
}
