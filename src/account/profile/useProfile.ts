import { useFilteredWalls } from '@/api/boards/useFilteredWalls';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useFollowers } from '@/api/people/useFollowers';
import { useProfileUserInfo } from '@/api/people/useProfileUserInfo';
import { isRefusal } from '@/core/refusal';

/** Why no board is shown: they may still come, there are none, there is no such person, or nobody could say. */
export type EmptyReason = 'loading' | 'nothingPublic' | 'unknownPerson' | 'failed';

/** A person with their public boards. Without a name it is the signed-in one, who also sees the followers. */
export function useProfile(username?: string) {
  const { user, refetchUser } = useCurrentUser();
  // A link may spell the name in other letters.
  const isCurrentUser = !username || username.toLowerCase() === user?.username?.toLowerCase();
  const other = useProfileUserInfo(username, { enabled: !isCurrentUser });
  const { followers, refetchFollowers } = useFollowers({ enabled: isCurrentUser });

  const own = user && { ...user, displayName: user.name, following: undefined };
  const profile = isCurrentUser ? own : other.profile;
  const boards = useFilteredWalls(
    { type: 'user', filter: 'profile', id: profile?.id ?? 0 },
    { enabled: Boolean(profile) },
  );

  function emptyReason(): EmptyReason {
    if (!profile && other.error) return isRefusal(other.error) ? 'unknownPerson' : 'failed';
    if (boards.error && !boards.wallsPage) {
      return isRefusal(boards.error) ? 'nothingPublic' : 'failed';
    }
    return boards.wallsPage ? 'nothingPublic' : 'loading';
  }

  function refresh() {
    if (isCurrentUser) {
      void refetchUser();
      void refetchFollowers();
    } else {
      void other.refetchProfile();
    }
    if (profile) void boards.refetchWallsPage();
  }

  return {
    profile,
    isCurrentUser,
    followerCount: isCurrentUser ? followers?.length : undefined,
    walls: boards.wallsPage?.walls,
    emptyReason: emptyReason(),
    refresh,
  };
}
