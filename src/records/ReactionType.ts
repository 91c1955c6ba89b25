export const ReactionType = {
  None: 'none',
  Like: 'like',
  Vote: 'vote',
  Star: 'star',
  Grade: 'grade',
} as const;
export type ReactionType = (typeof ReactionType)[keyof typeof ReactionType];
