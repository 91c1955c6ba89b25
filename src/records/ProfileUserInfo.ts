import { z } from 'zod';

/** A person as their profile page shows them to the signed-in user. */
export const ProfileUserInfo = z.object({
  id: z.number(),
  /** Whether the signed-in user follows this person. */
  following: z.boolean(),
  avatar: z.string(),
  bio: z.string().nullable(),
  name: z.string().nullable(),
  username: z.string(),
  displayName: z.string(),
});
export type ProfileUserInfo = z.infer<typeof ProfileUserInfo>;
