import { useMemo } from 'react';
import type { Library, LibraryFilter, LibraryType } from '@/records/Library';
import type { LibraryMembership, LibraryRole } from '@/records/LibraryMembership';
import type { User } from '@/records/User';
import { useCurrentUser } from '../people/useCurrentUser';
import { useTenantUserPermission } from '../people/useTenantUserPermission';
import { useLibraries } from './useLibraries';
import { useLibraryMemberships } from './useLibraryMemberships';

/** An account that contains boards: the user's own or a library. */
export type DashboardNamespace = {
  id: number;
  name: string;
  slug: string;
  avatar: string;
  canMakeWalls: boolean;
  ownerId?: number;
  libraryType?: LibraryType;
  libraryRole?: LibraryRole;
};

/** Returns the accounts whose boards the user can see, starting with the user's own. */
export function useNamespaces(filter?: LibraryFilter) {
  const { user } = useCurrentUser();
  const { userPermission } = useTenantUserPermission();
  const { libraries, refetchLibraries, isFetchedLibraries } = useLibraries(filter);
  const { libraryMemberships } = useLibraryMemberships({ userId: user?.id });
  const canMakeWalls = userPermission?.canMakeWalls ?? true;

  // Memoized because effects depend on this list and shouldn't rerun when a refetch returns the same data.
  const namespaces = useMemo(
    () => [
      ...(user?.visible ? [ownNamespace(user, canMakeWalls)] : []),
      ...libraries.map((library) => libraryNamespace(library, libraryMemberships)),
    ],
    [user, canMakeWalls, libraries, libraryMemberships],
  );

  return {
    namespaces,
    refetchNamespaces: refetchLibraries,
    isFetchedNamespaces: isFetchedLibraries,
  };
}

const ownNamespace = (user: User, canMakeWalls: boolean): DashboardNamespace => ({
  id: user.id,
  name: user.name || user.username || '',
  slug: user.username ?? '',
  avatar: user.avatar,
  canMakeWalls,
});

const libraryNamespace = (
  { id, name, slug, avatar, ownerId, libraryType, libraryAccess }: Library,
  memberships: LibraryMembership[] = [],
): DashboardNamespace => ({
  id,
  name: name || slug, // some libraries have no name
  slug,
  avatar,
  canMakeWalls: libraryAccess.canMakeWalls,
  ownerId,
  libraryType,
  libraryRole: memberships.find(({ libraryId }) => libraryId === id)?.role,
});
