const createKey = <Name extends string>(name: Name) => `@corkel-rn/dashboard/${name}` as const;

/**
 * The first element of each of the dashboard's query keys. The other elements are the query's parameters, so
 * invalidating the first element alone invalidates the query for all parameters.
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
