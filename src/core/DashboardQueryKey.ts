const named = <Name extends string>(name: Name) => `@corkel-rn/dashboard/${name}` as const;

/**
 * The first member of each of the dashboard's keys in the query cache; what the query depends on follows it.
 * Marking a key stale marks all that begin with it.
 */
export const DashboardQueryKey = {
  getBookmarks: '@corkel-rn/surface/getBookmarks',
  getClipboardWall: named('getClipboardWall'),
  getDashboardNavigationState: named('getDashboardNavigationState'),
  getDashboardSettings: named('getDashboardSettings'),
  getDashboardWalls: named('getDashboardWalls'),
  getFilteredWalls: named('getFilteredWalls'),
  getFolders: named('getFolders'),
  getFollowers: named('getFollowers'),
  getLibraryMemberships: named('getLibraryMemberships'),
  getProfileUserInfo: named('getProfileUserInfo'),
  getSearchWalls: named('getSearchWalls'),
  getSeenLists: named('getSeenLists'),
  getSharedCollections: named('getSharedCollections'),
  getWallLayoutSections: named('getWallLayoutSections'),
} as const;
