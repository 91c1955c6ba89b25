import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { WallViz } from './fields';

/** Whether a board begins with its posts grouped by sections. */
export const WallLayoutGroupBy = zEnumWithFallback(['section']).nullable();
export type WallLayoutGroupBy = z.infer<typeof WallLayoutGroupBy>;

export const WallLayoutSectionType = zEnumWithFallback(['simple', 'advanced', 'thumbnail']);
export type WallLayoutSectionType = z.infer<typeof WallLayoutSectionType>;

const Picture = z.object({ path: z.string() });

/** One board format on offer. */
export const WallLayout = z
  .object({
    name: z.string(),
    value: WallViz,
    icon: Picture,
    preview: Picture,
    previewMobile: Picture,
    thumbnail: Picture.nullable(),
    groupBy: WallLayoutGroupBy,
  })
  .transform(({ icon, preview, previewMobile, thumbnail, ...layout }) => ({
    ...layout,
    imageUrl: icon.path,
    previewUrl: preview.path,
    mobilePreviewUrl: previewMobile.path,
    thumbnail,
  }));
