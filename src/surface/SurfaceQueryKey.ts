const named = <Name extends string>(name: Name) => `@corkel-rn/surface/${name}` as const;

/** The first member of a board's keys in the query cache; what the query depends on follows it. */
export const SurfaceQueryKey = {
  fetchAiArts: named('fetchAiArts'),
  fetchAttachmentAttributes: named('fetchAttachmentAttributes'),
  fetchMentionSuggestions: named('fetchMentionSuggestions'),
  fetchWall: named('fetchWall'),
  fetchWishes: named('fetchWishes'),
  fetchWallPrivacyOptions: named('fetchWallPrivacyOptions'),
  fetchWishDrafts: named('fetchWishDrafts'),
  fetchWallStartingState: named('fetchWallStartingState'),
} as const;
