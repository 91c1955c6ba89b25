import type { z } from 'zod';
import { aWall } from '@/records/fixtures';
import type { SurfaceState } from './SurfaceState';

type SurfaceStateReply = z.input<typeof SurfaceState>;

/** A starting state as the service sends it, for tests. */
export const aSurfaceState = (fields: Partial<SurfaceStateReply> = {}): SurfaceStateReply => ({
  user: {
    id: 7,
    hashid: 'u7',
    name: 'Ms Maple',
    short_name: 'Maple',
    username: 'ms_maple',
    identities: null,
    avatar: 'https://static.corkel.test/maple.png',
    lang: 'en',
    status: 'active',
    role: 'teacher',
    email: 'maple@school.test',
    is_teacher: true,
    bio: null,
    tenant_id: 1,
    created_at: '2026-03-04T10:11:12Z',
    updated_at: '2026-03-04T10:11:12Z',
    registered_at: '2026-03-04T10:11:12Z',
    quota: { advertized_max_upload_megabytes: 25, max_upload_megabytes: 26 },
    tenant_type: 'native',
    visible: true,
  },
  wall: aWall(),
  wall_follows: { wall_follows_count: 2, wall_follow_id: null, current_user_follows_wall: false },
  library: {},
  isUsedInEducationalContext: true,
  vorlinToken: 'channel-token',
  canIWrite: true,
  constants: { sectionableLayouts: ['shelf'], newPostLocationConfigurableLayouts: ['stream'] },
  ...fields,
});
