/*
 * Gives the user's own profile and other people's profiles one common shape. Every hook runs on
 * each render, as React requires, and the enabled flags decide which requests are made. The boards
 * depend on the profile's id, so they wait for it.
 */
import { useFilteredWalls } from '@/api/boards/useFilteredWalls';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useFollowers } from '@/api/people/useFollowers';
import { useProfileUserInfo } from '@/api/people/useProfileUserInfo';
import { isRefusal } from '@/core/refusal';

export type EmptyProfileReason = 'loading' | 'nothingPublic' | 'unknownUser' | 'failed';

/** Without a username, returns the signed-in user's own profile. */
export function useProfile(username?: string) {
  const { user, refetchUser } = useCurrentUser();
  // The user's own username counts as well. Until the user has loaded, a given username is treated
  // as someone else's.
  const isCurrentUser = !username || username === user?.username;
  const other = useProfileUserInfo(username, { enabled: !isCurrentUser });
  const { followers, refetchFollowers } = useFollowers({ enabled: isCurrentUser });

  const own = user && { ...user, displayName: user.name, following: undefined };
  const profile = isCurrentUser ? own : other.profile;
  const boards = useFilteredWalls(
    { type: 'user', filter: 'profile', id: profile?.id ?? 0 },
    { enabled: Boolean(profile) },
  );

  // Profile errors come first, because without a profile the boards aren't requested. A failed
  // refetch is ignored while an earlier page of boards is available.
  function getEmptyReason(): EmptyProfileReason {
    if (!profile && other.error) return isRefusal(other.error) ? 'unknownUser' : 'failed';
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
    // Without a profile, the boards query holds only the fallback id 0.
    if (profile) void boards.refetchWallsPage();
  }

  return {
    profile,
    isCurrentUser,
    followerCount: isCurrentUser ? followers?.length : undefined,
    walls: boards.wallsPage?.walls,
    emptyReason: getEmptyReason(),
    refresh,
  };
}
