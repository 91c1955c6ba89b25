/*
 * Caches the current user's announcement feed through React Query, with the user's ID in the key
 * so that each user's result has its own entry.
 */
import { useQuery } from '@tanstack/react-query';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { QueryKey } from '@/core/QueryKey';
import { fetchBeamerFeed } from './announcementFeed';

export function useBeamerFeed() {
  const { user } = useCurrentUser();
  const {
    data: beamerFeed,
    refetch: refetchBeamerFeed,
    isError,
  } = useQuery({
    queryKey: [QueryKey.fetchBeamerFeed, user?.id],
    queryFn: () => fetchBeamerFeed(user!),
    enabled: user !== null,
  });
  return { beamerFeed, refetchBeamerFeed, isError };
}
