import { useConnectionConfig } from '@/core/connection/connectionConfig';

/** Returns the host of the user's account pages: their organisation's own host, or the main one. */
export function useServiceHostName() {
  const { tenant, rootHostName } = useConnectionConfig();
  return tenant?.domainName ?? rootHostName;
}
