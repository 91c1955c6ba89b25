import { z } from 'zod';

export const Bookmark = z.object({
  /** Null for a bookmark in Favorites. */
  folderId: z.number().nullable(),
  userId: z.number(),
  wallId: z.number(),
});
export type Bookmark = z.infer<typeof Bookmark>;
