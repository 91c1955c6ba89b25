import { z } from 'zod';

export const ProfileUserInfo = z.object({
  id: z.number(),
  /** Whether the signed-in user follows this user. */
  following: z.boolean(),
  avatar: z.string(),
  bio: z.string().nullable(),
  name: z.string().nullable(),
  username: z.string(),
  displayName: z.string(),
});
export type ProfileUserInfo = z.infer<typeof ProfileUserInfo>;
