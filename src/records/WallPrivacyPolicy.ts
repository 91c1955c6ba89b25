import { z } from 'zod';
import { WallAccessBitMask } from './fields';

/** A user's rights on a board. Each bit is a separate right and doesn't imply any other. */
export const WallAccessBit = { CanRead: 1, CanWrite: 2, CanEdit: 4, CanAdminister: 8 } as const;

export const WallPrivacyPolicy = z.object({
  id: z.number(),
  wall_id: z.number(),
  owner_id: z.number(),
  tenant_access: WallAccessBitMask,
  /** The keys are user IDs. */
  users: z.record(z.string(), WallAccessBitMask),
  password_protected: z.boolean(),
  is_moderated: z.boolean(),
  is_listed: z.boolean(),
  public: WallAccessBitMask,
  public_access: WallAccessBitMask,
  tenant_id: z.number(),
  /** Whether only signed-in users have access. Older boards lack this field. */
  members_only: z.boolean().optional().catch(undefined),
});
export type WallPrivacyPolicy = z.infer<typeof WallPrivacyPolicy>;

export const hasWallPermission = (mask: WallAccessBitMask, bit: number) => (mask & bit) > 0;

export const decodeWallAccess = (mask: WallAccessBitMask) => ({
  canRead: hasWallPermission(mask, WallAccessBit.CanRead),
  canWrite: hasWallPermission(mask, WallAccessBit.CanWrite),
  canEdit: hasWallPermission(mask, WallAccessBit.CanEdit),
  canAdminister: hasWallPermission(mask, WallAccessBit.CanAdminister),
});
