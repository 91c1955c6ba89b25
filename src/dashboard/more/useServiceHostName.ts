import { useConnectionConfig } from '@/core/connection/connectionConfig';

/** The host of the person's account pages: their organisation's, or the main site. */
export function useServiceHostName() {
  const { tenant, rootHostName } = useConnectionConfig();
  return tenant?.domainName ?? rootHostName;
}
