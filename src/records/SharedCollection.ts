import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

/** The boards that one user or one library shares with the signed-in user. */
export const SharedCollection = z.object({
  /** The user's or the library's ID, depending on `type`. A user and a library can have the same ID. */
  id: z.int(),
  name: z.string(),
  avatar: z.string(),
  type: zEnumWithFallback(['user', 'library']),
});
export type SharedCollection = z.infer<typeof SharedCollection>;
