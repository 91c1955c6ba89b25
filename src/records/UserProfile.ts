import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { zUrl } from './fields';
import { toCamelCaseKeys } from './keyCase';
import { UserRole } from './User';

export const UserProfile = createTransformedModel(
  z.object({
    id: z.number(),
    avatar: zUrl,
    username: z.string().nullable(),
    /** Some users have only a username. */
    name: z.string().nullish(),
    short_name: z.string(),
    display_name: z.string(),
    role: UserRole.nullable(),
    registered: z.boolean(),
    profile_url: zUrl.nullable(),
  }),
  ({ avatar, registered, ...profile }) => ({
    ...toCamelCaseKeys(profile),
    avatarUrl: avatar,
    isRegistered: registered,
  }),
);
export type UserProfile = z.infer<typeof UserProfile>;
