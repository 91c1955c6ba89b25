import { z } from 'zod';

export const Bookmark = z.object({
  /** Null for the favorites, which lie in no folder. */
  folderId: z.number().nullable(),
  userId: z.number(),
  wallId: z.number(),
});
export type Bookmark = z.infer<typeof Bookmark>;
