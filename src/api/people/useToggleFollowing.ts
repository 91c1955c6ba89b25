import { useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { ProfileUserInfo } from '@/records/ProfileUserInfo';
import { useChange } from '../replies/useChange';
import { followUser, unfollowUser } from './follows';

type Following = Pick<ProfileUserInfo, 'id' | 'username'> & { follow: boolean };

/** Follows a person, or no longer does. */
export function useToggleFollowing() {
  const client = useApiClient();
  const queryClient = useQueryClient();

  const { mutate: toggleFollowing } = useChange({
    change: ({ id: userId, follow }: Following) =>
      client.request(follow ? followUser : unfollowUser, { userId }),
    onSuccess: (_, { username }) =>
      void queryClient.invalidateQueries({
        queryKey: [DashboardQueryKey.getProfileUserInfo, username],
      }),
  });
  return toggleFollowing;
}
