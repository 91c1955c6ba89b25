export const GroupByTypes = {
  None: 'none',
  Section: 'section',
  Author: 'author',
  Color: 'color',
} as const;
export type GroupByTypes = (typeof GroupByTypes)[keyof typeof GroupByTypes];

export const SortByTypes = {
  ManualNewPostsFirst: 'manual_new_posts_first',
  ManualNewPostsLast: 'manual_new_posts_last',
  ReactionsAsc: 'reactions_asc',
  ReactionsDesc: 'reactions_desc',
  DatePublishedSortAsc: 'date_published_asc',
  DatePublishedSortDesc: 'date_published_desc',
  PostSubjectAsc: 'post_subject_asc',
  PostSubjectDesc: 'post_subject_desc',
  Shuffle: 'shuffle',
} as const;
export type SortByTypes = (typeof SortByTypes)[keyof typeof SortByTypes];

export const ReactionType = {
  None: 'none',
  Like: 'like',
  Vote: 'vote',
  Star: 'star',
  Grade: 'grade',
} as const;
export type ReactionType = (typeof ReactionType)[keyof typeof ReactionType];
