const named = <Name extends string>(name: Name) => `@corkel/main-app/${name}` as const;

/** The first member of each key in the query cache; what the query depends on follows it. */
export const QueryKey = {
  fetchUserDetails: named('fetchUserDetails'),
  fetchWallsByFilters: named('fetchWallsByFilters'),
  fetchMapThemes: named('fetchMapThemes'),
  fetchTenantUserPermissions: named('fetchTenantUserPermissions'),
  fetchWallSections: named('fetchWallSections'),
  fetchWallSummary: named('fetchWallSummary'),
  fetchWishComments: named('fetchWishComments'),
  fetchPortfolio: named('fetchPortfolio'),
  fetchEmojis: named('fetchEmojis'),
  fetchBeamerFeed: named('fetchBeamerFeed'),
  fetchWallpapersSolidColors: named('fetchWallpapers/solidColors'),
  fetchWallpapersGradients: named('fetchWallpapers/gradients'),
  fetchWallpapersPatterns: named('fetchWallpapers/patterns'),
  fetchWallpapersPictures: named('fetchWallpapers/pictures'),
  fetchWallpapersArtIllustrations: named('fetchWallpapers/artIllustrations'),
  fetchLibraries: named('fetchLibraries'),
  contentPickerSearch: named('contentPickerSearch'),
  getPersistedContentPickerSearchInfo: named('getPersistedContentPickerSearchInfo'),
  fetchRemoteConfig: named('fetchRemoteConfig'),
  fetchWallStartingState: named('fetchWallStartingState'),
  fetchDeletionPage: named('fetchDeletionPage'),
} as const;
