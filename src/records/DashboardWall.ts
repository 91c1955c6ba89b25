import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { DominantColor, DominantColorText, zOrNull, WallAccessBitMask, WallViz } from './fields';

/** A person as everybody may see them: without the e-mail address. */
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
  /** "blur" when the picture is shown blurred. */
  effect: zOrNull(z.string()),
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

/** One board as the dashboard lists it. The service already sends these keys in camelCase. */
export const DashboardWall = z.object({
  id: z.number(),
  libraryId: z.number().nullable(),
  name: z.string(),
  namespace: z.string(),
  /** Namespace and name, with a slash between them. */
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
  /** What the signed-in user may do as a collaborator; 0 for everybody else. */
  collaboratorRight: WallAccessBitMask,
});
export type DashboardWall = z.infer<typeof DashboardWall>;
