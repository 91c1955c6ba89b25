import { useApiClient } from '@/core/rest/ApiClientProvider';
import { getDisplayAttributes } from '@/surface/attachments/displayAttributes';
import { fetchLink } from '@/surface/attachments/fetchLink';

/** Asks the service what a picture looks like. */
export function useGetDisplayAttributes() {
  const client = useApiClient();
  return {
    getDisplayAttributes: async (url: string) =>
      getDisplayAttributes(await client.request(fetchLink, { url })),
  };
}
