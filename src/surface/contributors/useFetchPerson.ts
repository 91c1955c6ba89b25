import { useQueryClient } from '@tanstack/react-query';
import { fetchSurfaceUser, type SurfaceUser } from '@/api/boards/contributors';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';

const freshness = 60_000;

/** Finds a person by id. An opening board needs most of them twice, as authors and as contributors, and asks once. */
export function useFetchPerson() {
  const client = useApiClient();
  const queryClient = useQueryClient();

  return (userId: number): Promise<SurfaceUser> =>
    queryClient.fetchQuery({
      queryKey: [SurfaceQueryKey.fetchSurfaceUser, client.host, userId],
      async queryFn() {
        const person = await client.request(fetchSurfaceUser, { userId });
        if ('status' in person) throw new Error(person.detail);
        return person;
      },
      staleTime: freshness,
    });
}
