import { z } from 'zod';
import { zValidItems } from '@/records/zAttributesList';

export const PostFilterGroup = {
  Status: 'post_status',
  Color: 'post_color',
  Author: 'post_author',
} as const;

const PostFilterOption = z.object({
  key: z.union([z.string(), z.number()]),
  text: z.string(),
  isSelected: z.boolean(),
  icon: z.string().optional().catch(undefined),
  avatar: z.string().optional().catch(undefined),
  isCurrentUser: z.boolean().optional().catch(undefined),
});
export type PostFilterOption = z.infer<typeof PostFilterOption>;

/** The filters available for a board's posts, as reported by the board's web page. */
export const PostFilterState = zValidItems(
  z.object({ group: z.string(), text: z.string(), data: zValidItems(PostFilterOption) }),
);
export type PostFilterState = z.infer<typeof PostFilterState>;

export const PostCount = z.int().nonnegative();

export const getAuthors = (state: PostFilterState): PostFilterOption[] =>
  state.filter(({ group }) => group === PostFilterGroup.Author).flatMap(({ data }) => data);

/** Returns the authors who were selected in `before` but no longer have any posts. */
export const findRemovedAuthors = (before: PostFilterOption[], now: PostFilterOption[]) =>
  before.filter(({ key, isSelected }) => isSelected && !now.some((other) => other.key === key));
