import { z } from 'zod';
import { zReadable } from '@/records/zEntries';

export const PostFilterGroup = {
  Status: 'post_status',
  Color: 'post_color',
  Author: 'post_author',
} as const;

const PostFilterOption = z.object({
  key: z.union([z.string(), z.number()]),
  text: z.string(),
  /** Whether the page shows only posts of this and of the other chosen options. */
  isSelected: z.boolean(),
  icon: z.string().optional().catch(undefined),
  avatar: z.string().optional().catch(undefined),
  isCurrentUser: z.boolean().optional().catch(undefined),
});
export type PostFilterOption = z.infer<typeof PostFilterOption>;

/** By what a board's posts can be filtered, as its page tells it. */
export const PostFilterState = zReadable(
  z.object({ group: z.string(), text: z.string(), data: zReadable(PostFilterOption) }),
);
export type PostFilterState = z.infer<typeof PostFilterState>;

export const PostCount = z.int().nonnegative();

export const authorsIn = (state: PostFilterState): PostFilterOption[] =>
  state.filter(({ group }) => group === PostFilterGroup.Author).flatMap(({ data }) => data);

/** Whose posts were searched for, and who has none any more. */
export const lostAuthors = (before: PostFilterOption[], now: PostFilterOption[]) =>
  before.filter(({ key, isSelected }) => isSelected && !now.some((other) => other.key === key));
