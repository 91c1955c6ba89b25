import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { toCamelCaseKeys } from './keyCase';

export const Follower = createTransformedModel(
  z.object({
    id: z.number(),
    avatar: z.string(),
    username: z.string(),
    name: z.string(),
    short_name: z.string(),
    display_name: z.string(),
    role: z.string(),
    registered: z.boolean(),
  }),
  toCamelCaseKeys,
);
export type Follower = z.infer<typeof Follower>;
