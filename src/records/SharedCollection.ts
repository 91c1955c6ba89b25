import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

/** A user or a library that shares boards with the signed-in user. */
export const SharedCollection = z.object({
  /** The user's or the library's ID, depending on `type`. A user and a library can have the same ID. */
  id: z.int(),
  name: z.string(),
  avatar: z.string(),
  type: zEnumWithFallback(['user', 'library']),
});
export type SharedCollection = z.infer<typeof SharedCollection>;
