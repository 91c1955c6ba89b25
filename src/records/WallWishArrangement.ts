import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { WallSection } from './WallSection';

/** The service's names for the ways to sort a board's posts. */
export const WishSortCategory = {
  Ascending: 'asc',
  Descending: 'desc',
  ReactionsAscending: 'reactions_asc',
  ReactionsDescending: 'reactions_desc',
  ManualNewPostsFirst: 'manual_new_posts_first',
  ManualNewPostsLast: 'manual_new_posts_last',
  DatePublishedAscending: 'date_published_asc',
  DatePublishedDescending: 'date_published_desc',
  PostSubjectAscending: 'post_subject_asc',
  PostSubjectDescending: 'post_subject_desc',
  Shuffle: 'shuffle',
  Unknown: 'unknown',
} as const;
export type WishSortCategory = (typeof WishSortCategory)[keyof typeof WishSortCategory];

export const WallWishArrangementSortBy = z.enum(WishSortCategory).catch(WishSortCategory.Unknown);

export const WallWishArrangement = z.object({
  default_section_id: WallSection.original.shape.id.nullable(),
  group_by: zEnumWithFallback(['none', 'section', 'author', 'color']).nullable(),
  sort_by: WallWishArrangementSortBy.nullable(),
  is_sectionable: z.boolean(),
  version: z.int(),
});
export type WallWishArrangement = z.infer<typeof WallWishArrangement>;
