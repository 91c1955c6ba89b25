const createKey = <Name extends string>(name: Name) => `@corkel-rn/dashboard/${name}` as const;

/**
 * The first element of each query key of the dashboard, followed by the query's parameters. Invalidating a key also
 * invalidates all keys that start with it.
 */
export const DashboardQueryKey = {
  getBookmarks: '@corkel-rn/surface/getBookmarks',
  getClipboardWall: createKey('getClipboardWall'),
  getDashboardNavigationState: createKey('getDashboardNavigationState'),
  getDashboardSettings: createKey('getDashboardSettings'),
  getDashboardWalls: createKey('getDashboardWalls'),
  getFilteredWalls: createKey('getFilteredWalls'),
  getFolders: createKey('getFolders'),
  getFollowers: createKey('getFollowers'),
  getLibraryMemberships: createKey('getLibraryMemberships'),
  getProfileUserInfo: createKey('getProfileUserInfo'),
  getSearchWalls: createKey('getSearchWalls'),
  getSeenLists: createKey('getSeenLists'),
  getSharedCollections: createKey('getSharedCollections'),
  getWallLayoutSections: createKey('getWallLayoutSections'),
} as const;
