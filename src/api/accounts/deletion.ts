import { useQuery } from '@tanstack/react-query';
import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { QueryKey } from '@/core/QueryKey';
import { rejectIfRefused } from '../replies/rejectIfRefused';

const fetchDeletionManifest = createRestRequestData({
  method: 'post',
  path: '/delete-account/manifest.json',
  body: {},
});
const Manifest = z.object({ confirmation_url: z.string() });

/**
 * Returns the URL of the page where users confirm the deletion of their account. Each visit needs a new URL, so this
 * isn't cached after the screen closes.
 */
export function useDeletionPage() {
  const client = useApiClient();
  const { data, error, refetch } = useQuery({
    queryKey: [QueryKey.fetchDeletionPage],
    queryFn: async () =>
      Manifest.parse(await rejectIfRefused(client.request(fetchDeletionManifest))).confirmation_url,
    staleTime: Infinity,
    gcTime: 0,
  });
  return { deletionPage: data, error, refetchDeletionPage: refetch };
}
