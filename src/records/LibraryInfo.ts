import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { toCamelCaseKeys } from './keyCase';
import { LibraryType } from './Library';

/** The library that a board belongs to. */
export const LibraryInfo = createTransformedModel(
  z.object({
    libraryType: LibraryType,
    name: z.string(),
    slug: z.string(),
    walls_used: z.int(),
    makers_count: z.int(),
    dashboard_url: z.string(),
  }),
  toCamelCaseKeys,
);
export type LibraryInfo = z.infer<typeof LibraryInfo>;
