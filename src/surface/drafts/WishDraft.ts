import { z } from 'zod';
import { createTransformedModel } from '@/records/createTransformedModel';
import { zDate } from '@/records/fields';
import { toCamelCaseKeys } from '@/records/keyCase';
import { WishColor } from '@/records/WishColor';

/** An unpublished post, saved by the service. */
export const WishDraft = createTransformedModel(
  z.object({
    id: z.number(),
    attachment: z.string().nullable(),
    attachment_caption: z.string().nullable(),
    author_id: z.int(),
    body: z.string().nullable(),
    color: WishColor,
    created_at: zDate,
    left: z.number().nullable(),
    location_name: z.string().nullable(),
    location_point: z.object({ latitude: z.number(), longitude: z.number() }).nullable(),
    sort_index: z.number(),
    subject: z.string(),
    top: z.number().nullable(),
    updated_at: zDate,
    wall_id: z.number(),
    wall_section_id: z.number().nullable(),
    wish_content_id: z.number().nullable(),
    /** The published post that this draft will change, if any. */
    wish_id: z.number().nullable(),
  }),
  (draft) => ({
    ...toCamelCaseKeys(draft),
    subject: draft.subject || null,
    body: draft.body || null,
    attachment: draft.attachment || null,
  }),
);
export type WishDraft = z.infer<typeof WishDraft>;
