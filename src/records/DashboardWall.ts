import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import {
  DominantColor,
  DominantColorText,
  zValidOrNull,
  WallAccessBitMask,
  WallViz,
} from './fields';

export const EmaillessUser = z.object({
  id: z.number(),
  displayName: z.string(),
  avatar: z.string(),
  username: z.string(),
});
export type EmaillessUser = z.infer<typeof EmaillessUser>;

export const DashboardWallBackground = z.object({
  dominantColor: DominantColor,
  dominantColorAsRgb: DominantColorText,
  fill: zEnumWithFallback(['cover', 'tile']).nullable(),
  height: z.number().optional().catch(undefined),
  width: z.number().optional().catch(undefined),
  url: z.string().catch(''),
  /** "blur" for a blurred picture, otherwise null or an empty string. */
  effect: zValidOrNull(z.string()),
  luminanceName: zEnumWithFallback(['light', 'dark']),
});
export type DashboardWallBackground = z.infer<typeof DashboardWallBackground>;

export const DashboardWallThumbnail = z.object({
  dominantColor: DominantColor,
  dominantColorAsRgb: DominantColorText,
  height: z.number().nullable(),
  width: z.number().nullable(),
  url: z.string(),
});
export type DashboardWallThumbnail = z.infer<typeof DashboardWallThumbnail>;

export const WallLinks = z.object({ app: z.string(), show: z.string(), permanent: z.string() });
export type WallLinks = z.infer<typeof WallLinks>;

/** A board in the dashboard's lists. The service sends these keys in camelCase, so they aren't converted. */
export const DashboardWall = z.object({
  id: z.number(),
  libraryId: z.number().nullable(),
  name: z.string(),
  namespace: z.string(),
  /** The namespace and the name, joined by a slash. */
  address: z.string(),
  archivedAt: z.string().nullable(),
  updatedAt: z.string(),
  createdAt: z.string(),
  title: z.string(),
  lastPresentAt: z.string().nullable(),
  builder: EmaillessUser,
  background: DashboardWallBackground,
  thumbnail: DashboardWallThumbnail.nullable(),
  links: WallLinks,
  viz: WallViz,
  /** The rights that the signed-in user has as a collaborator, or 0 if they aren't a collaborator. */
  collaboratorRight: WallAccessBitMask,
});
export type DashboardWall = z.infer<typeof DashboardWall>;
