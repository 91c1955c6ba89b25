import { z } from 'zod';

export const Bookmark = z.object({
  /** Null if the bookmark is in "Favorites" instead of a folder. */
  folderId: z.number().nullable(),
  userId: z.number(),
  wallId: z.number(),
});
export type Bookmark = z.infer<typeof Bookmark>;
