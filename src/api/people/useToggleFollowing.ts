import { useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useChange } from '../replies/useChange';
import { followUser, unfollowUser } from './follows';

type Following = { id: number; follow: boolean };

export function useToggleFollowing() {
  const client = useApiClient();
  const queryClient = useQueryClient();

  const { mutate: toggleFollowing } = useChange({
    change: ({ id: userId, follow }: Following) =>
      client.request(follow ? followUser : unfollowUser, { userId }),
    // Refetch all profiles, because only the user's ID is known here, and the query keys contain usernames.
    onSettled: () =>
      void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getProfileUserInfo] }),
  });
  return toggleFollowing;
}
