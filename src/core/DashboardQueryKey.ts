const createKey = <Name extends string>(name: Name) => `@corkel-rn/dashboard/${name}` as const;

/**
 * The dashboard's query keys. Each query appends its parameters, so invalidating one of these keys refetches the query
 * for all parameters.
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
