import { z } from 'zod';
import { createTransformedModel } from '@/records/createTransformedModel';
import { WallViz } from '@/records/fields';
import { toCamelCaseKeys } from '@/records/keyCase';
import { LibraryInfo } from '@/records/LibraryInfo';
import { User } from '@/records/User';
import { toCompleteWall } from '@/records/toCompleteWall';

const WallFollows = z.object({
  wall_follows_count: z.int(),
  /** Null if the user has never followed the board. */
  wall_follow_id: z.int().nullable(),
  current_user_follows_wall: z.boolean(),
});

/** A board's starting state: everything that the service sends when the board is opened, except for the posts. */
export const SurfaceState = createTransformedModel(
  z.object({
    user: User,
    /** Old boards may lack some fields, so `toCompleteWall` adds them. */
    wall: z.looseObject({ id: z.number() }).transform(toCompleteWall),
    wall_follows: WallFollows,
    // If the board isn't in a library, the service sends an empty object.
    library: z.union([LibraryInfo, z.object({}).transform(() => null)]),
    isUsedInEducationalContext: z.boolean(),
    xFilterProfanitySetting: z.boolean().nullish(),
    /** The token for the board's realtime channel. */
    vorlinToken: z.string(),
    canIWrite: z.boolean(),
    constants: z.object({
      sectionableLayouts: z.array(WallViz),
      newPostLocationConfigurableLayouts: z.array(WallViz),
    }),
  }),
  ({ wall_follows, ...state }) => ({ ...state, wallFollows: toCamelCaseKeys(wall_follows) }),
);
export type SurfaceState = z.infer<typeof SurfaceState>;
