import { useQuery } from '@tanstack/react-query';
import { Refusal } from '@/core/refusal';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { fetchWallPrivacyOptions, groupPrivacyOptions } from './privacyOptions';

/** Fetches the privacy settings that a board can have, and whether the user can choose each of them. */
export function useSurfacePrivacyOptions(wallId?: number) {
  const client = useApiClient();
  const { data: privacyOptions, ...query } = useQuery({
    queryKey: [SurfaceQueryKey.fetchWallPrivacyOptions, wallId],
    queryFn: async () => {
      const options = await client.request(fetchWallPrivacyOptions, { wallId: wallId! });
      if (!Array.isArray(options)) throw new Refusal(options.detail);
      return options;
    },
    enabled: Boolean(wallId),
  });
  const privacyOptionGroups = groupPrivacyOptions(privacyOptions ?? []);
  return { ...query, privacyOptions, privacyOptionGroups };
}
