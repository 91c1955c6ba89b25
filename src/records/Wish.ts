import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { zDate, zUrl } from './fields';
import { toCamelCaseKeys } from './keyCase';
import { WishColor } from './WishColor';
import { WishContent } from './WishContent';

const zDateTimeText = z.iso.datetime();

export const Wish = createTransformedModel(
  z.object({
    id: z.number(),
    wall_id: z.number(),
    published: z.boolean(),
    row_id: z.number().nullable(),
    col_id: z.number().nullable(),
    row_span: z.number(),
    col_span: z.number(),
    is_content_hidden: z.boolean(),
    updated_at: zDateTimeText,
    headline: z.string(),
    subject: z.string(),
    body: z.string(),
    attachment: z.string().nullable(),
    permalink: zUrl,
    author_id: z.number(),
    created_at: zDateTimeText,
    content_updated_at: zDateTimeText,
    scheduled_at: zDate.nullable(),
    color: WishColor,
    // Most posts have no location, so try the empty object first.
    location_point: z.union([
      z.strictObject({}),
      z.object({ latitude: z.number(), longitude: z.number() }),
      z.object({}),
    ]),
    location_name: z.string().nullable(),
    top: z.number().nullable(),
    left: z.number().nullable(),
    width: z.number().nullable(),
    position: z.object({ left: z.number().nullable(), top: z.number().nullable() }),
    sort_index: z.number(),
    wall_section_id: z.number().nullable(),
    rank: z.string().nullable(),
    label: z.string().nullable(),
    attachment_caption: z.string().nullable(),
    wish_content: WishContent.nullable(),
  }),
  // Mapped by hand: for 10,000 posts, converting the keys in a loop takes longer than validating the values.
  (wish) => ({
    id: wish.id,
    wallId: wish.wall_id,
    isPublished: wish.published,
    rowId: wish.row_id,
    colId: wish.col_id,
    rowSpan: wish.row_span,
    colSpan: wish.col_span,
    isContentHidden: wish.is_content_hidden,
    updatedAt: wish.updated_at,
    headline: wish.headline,
    subject: wish.subject,
    body: wish.body || null,
    attachment: wish.attachment || null,
    permalink: wish.permalink,
    authorId: wish.author_id,
    createdAt: wish.created_at,
    contentUpdatedAt: wish.content_updated_at,
    scheduledAt: wish.scheduled_at,
    color: wish.color,
    locationPoint: wish.location_point,
    locationName: wish.location_name,
    top: wish.top,
    left: wish.left,
    width: wish.width,
    position: wish.position,
    sortIndex: wish.sort_index,
    wallSectionId: wish.wall_section_id,
    rank: wish.rank,
    label: wish.label,
    attachmentCaption: wish.attachment_caption,
    wishContent: toCamelCaseKeys(wish.wish_content),
  }),
);
export type Wish = z.infer<typeof Wish>;
