import { useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useChange } from '../replies/useChange';
import { followUser, unfollowUser } from './follows';

type Following = { id: number; follow: boolean };

/** Follows a person, or no longer does. */
export function useToggleFollowing() {
  const client = useApiClient();
  const queryClient = useQueryClient();

  const { mutate: toggleFollowing } = useChange({
    change: ({ id: userId, follow }: Following) =>
      client.request(follow ? followUser : unfollowUser, { userId }),
    // All of them: a profile is kept under its name as the link to it was written.
    onSettled: () =>
      void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getProfileUserInfo] }),
  });
  return toggleFollowing;
}
