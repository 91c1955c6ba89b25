import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { zDate } from './fields';
import { toCamelCaseKeys } from './keyCase';
import { WishColor } from './WishColor';

/** A column or group of posts on a board. */
export const WallSection = createTransformedModel(
  z.object({
    id: z.number(),
    title: z.string(),
    sort_index: z.number().optional(),
    updated_at: zDate,
    created_at: zDate,
    color: WishColor,
  }),
  toCamelCaseKeys,
);
export type WallSection = z.infer<typeof WallSection>;
