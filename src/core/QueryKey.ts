const createKey = <Name extends string>(name: Name) => `@corkel/main-app/${name}` as const;

/** The first element of each query key. The other elements are the query's parameters. */
export const QueryKey = {
  fetchUserDetails: createKey('fetchUserDetails'),
  fetchWallsByFilters: createKey('fetchWallsByFilters'),
  fetchMapThemes: createKey('fetchMapThemes'),
  fetchTenantUserPermissions: createKey('fetchTenantUserPermissions'),
  fetchWallSections: createKey('fetchWallSections'),
  fetchWallSummary: createKey('fetchWallSummary'),
  fetchWishComments: createKey('fetchWishComments'),
  fetchPortfolio: createKey('fetchPortfolio'),
  fetchEmojis: createKey('fetchEmojis'),
  fetchBeamerFeed: createKey('fetchBeamerFeed'),
  fetchWallpapersSolidColors: createKey('fetchWallpapers/solidColors'),
  fetchWallpapersGradients: createKey('fetchWallpapers/gradients'),
  fetchWallpapersPatterns: createKey('fetchWallpapers/patterns'),
  fetchWallpapersPictures: createKey('fetchWallpapers/pictures'),
  fetchWallpapersArtIllustrations: createKey('fetchWallpapers/artIllustrations'),
  fetchLibraries: createKey('fetchLibraries'),
  contentPickerSearch: createKey('contentPickerSearch'),
  getPersistedContentPickerSearchInfo: createKey('getPersistedContentPickerSearchInfo'),
  fetchRemoteConfig: createKey('fetchRemoteConfig'),
  fetchWallStartingState: createKey('fetchWallStartingState'),
  fetchDeletionPage: createKey('fetchDeletionPage'),
} as const;
