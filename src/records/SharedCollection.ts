import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

/** The boards that one person or one library shares with the signed-in user. */
export const SharedCollection = z.object({
  /** Of the person or the library: the two are counted apart. */
  id: z.int(),
  name: z.string(),
  avatar: z.string(),
  type: zEnumWithFallback(['user', 'library']),
});
export type SharedCollection = z.infer<typeof SharedCollection>;
