type ReactionTotals = { sum: number; totalReactionsCount: number };

/** Each upvote adds 1 to `sum`, and each downvote subtracts 1. */
export const getVoteCounts = ({ sum, totalReactionsCount: count }: ReactionTotals) => ({
  up: Math.floor((count + sum) / 2),
  down: Math.floor((count - sum) / 2),
});

/** Converts the average rating to stars, rounded to the nearest half. */
export function getStarRating({ sum, totalReactionsCount: count }: ReactionTotals) {
  const average = count === 0 ? 0 : sum / count;
  const fraction = average % 1;
  return {
    average,
    full: [1, 2, 3, 4, 5].filter((star) => star < average + 0.25).length,
    hasHalf: fraction > 0.25 && fraction <= 0.75,
  };
}
