import type { z } from 'zod';
import { aUser, aWall } from '@/records/records.testing';
import type { SurfaceState } from './SurfaceState';

type SurfaceStateReply = z.input<typeof SurfaceState>;

export const aSurfaceState = (fields: Partial<SurfaceStateReply> = {}): SurfaceStateReply => ({
  user: aUser(),
  wall: aWall(),
  wall_follows: { wall_follows_count: 2, wall_follow_id: null, current_user_follows_wall: false },
  library: {},
  isUsedInEducationalContext: true,
  vorlinToken: 'channel-token',
  canIWrite: true,
  constants: { sectionableLayouts: ['shelf'], newPostLocationConfigurableLayouts: ['stream'] },
  ...fields,
});
