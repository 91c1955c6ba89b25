import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

export const LibraryType = zEnumWithFallback(['solo', 'team', 'school', 'classroom']);
export type LibraryType = z.infer<typeof LibraryType>;

/** A library that the signed-in user has access to. */
export const Library = z.object({
  id: z.int(),
  ownerId: z.int(),
  libraryType: LibraryType,
  name: z.string(),
  /** The namespace in the URLs of the library's boards. */
  slug: z.string(),
  avatar: z.string(),
  libraryAccess: z.object({ canViewGallery: z.boolean(), canMakeWalls: z.boolean() }),
});
export type Library = z.infer<typeof Library>;

export type LibraryFilter =
  | 'wall_creatable'
  | 'all_walls_viewable'
  | 'wall_creatable_and_visible'
  | 'all_walls_viewable_and_visible';
