import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { WallViz } from './fields';
import { zValidItems } from './zAttributesList';

/** "section" if new boards of this format group their posts by section. */
export const WallLayoutGroupBy = zEnumWithFallback(['section']).nullable();
export type WallLayoutGroupBy = z.infer<typeof WallLayoutGroupBy>;

export const WallLayoutSectionType = zEnumWithFallback(['simple', 'advanced', 'thumbnail']);
export type WallLayoutSectionType = z.infer<typeof WallLayoutSectionType>;

const Picture = z.object({ path: z.string() });

const LayoutReply = z.object({
  name: z.string(),
  value: WallViz,
  icon: Picture,
  preview: Picture,
  previewMobile: Picture,
  thumbnail: Picture.nullable(),
  groupBy: WallLayoutGroupBy,
});
type LayoutReply = z.infer<typeof LayoutReply>;

/** A board format that the user can choose. */
export type WallLayout = {
  name: string;
  value: WallViz;
  groupBy: WallLayoutGroupBy;
  imageUrl: string;
  previewUrl: string;
  mobilePreviewUrl: string;
};

const toWallLayout = (
  { name, value, groupBy, preview, previewMobile }: LayoutReply,
  { path }: z.infer<typeof Picture>,
): WallLayout => ({
  name,
  value,
  groupBy,
  imageUrl: path,
  previewUrl: preview.path,
  mobilePreviewUrl: previewMobile.path,
});

/**
 * The board formats, in the sections of the format picker. The app adds the section `thumbnail`, which contains all
 * formats that have a thumbnail. There, `imageUrl` is the thumbnail.
 */
export type WallLayoutSections = Partial<Record<WallLayoutSectionType, WallLayout[] | null>> & {
  thumbnail: WallLayout[];
};

export const WallLayoutSections = z
  .record(z.string(), zValidItems(LayoutReply).nullable())
  .transform((reply): WallLayoutSections => {
    const sections = Object.entries(reply).map(([name, layouts]) => [
      WallLayoutSectionType.parse(name),
      layouts && layouts.map((layout) => toWallLayout(layout, layout.icon)),
    ]);
    const thumbnail = Object.values(reply)
      .flatMap((layouts) => layouts ?? [])
      .flatMap((layout) => (layout.thumbnail ? [toWallLayout(layout, layout.thumbnail)] : []));
    return { ...Object.fromEntries(sections), thumbnail };
  });
