import { useApiClient } from '@/core/rest/ApiClientProvider';
import { getDisplayAttributes } from '@/surface/attachments/displayAttributes';
import { fetchLink } from '@/surface/attachments/fetchLink';

/** Returns a function that fetches a picture's attributes, such as its size and colour. */
export function useGetDisplayAttributes() {
  const client = useApiClient();
  return {
    getDisplayAttributes: async (url: string) =>
      getDisplayAttributes(await client.request(fetchLink, { url })),
  };
}
