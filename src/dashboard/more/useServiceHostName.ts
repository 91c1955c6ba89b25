import { useConnectionConfig } from '@/core/connection/connectionConfig';

/** The host of the user's account pages: their organisation's or the main site's. */
export function useServiceHostName() {
  const { tenant, rootHostName } = useConnectionConfig();
  return tenant?.domainName ?? rootHostName;
}
