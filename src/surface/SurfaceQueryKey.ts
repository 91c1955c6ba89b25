const createKey = <Name extends string>(name: Name) => `@corkel-rn/surface/${name}` as const;

/** The first element of each React Query key. The request's parameters follow it. */
export const SurfaceQueryKey = {
  fetchAiArts: createKey('fetchAiArts'),
  fetchAttachmentAttributes: createKey('fetchAttachmentAttributes'),
  fetchMentionSuggestions: createKey('fetchMentionSuggestions'),
  fetchWall: createKey('fetchWall'),
  fetchWishes: createKey('fetchWishes'),
  fetchWallPrivacyOptions: createKey('fetchWallPrivacyOptions'),
  fetchWishDrafts: createKey('fetchWishDrafts'),
  fetchWallStartingState: createKey('fetchWallStartingState'),
} as const;
