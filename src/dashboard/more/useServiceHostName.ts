import { useConnectionConfig } from '@/core/connection/connectionConfig';

/** Returns the host of the user's account pages, which is their organisation's or the main site's. */
export function useServiceHostName() {
  const { tenant, rootHostName } = useConnectionConfig();
  return tenant?.domainName ?? rootHostName;
}
