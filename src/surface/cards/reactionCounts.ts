type Sum = { sum: number; totalReactionsCount: number };

/** Each vote counts 1 or -1. */
export const votesOf = ({ sum, totalReactionsCount: count }: Sum) => ({
  up: Math.floor((count + sum) / 2),
  down: Math.floor((count - sum) / 2),
});

/** The average as stars, to the nearest half. */
export function starsOf({ sum, totalReactionsCount: count }: Sum) {
  const average = count === 0 ? 0 : sum / count;
  const fraction = average % 1;
  return {
    average,
    full: [1, 2, 3, 4, 5].filter((star) => star < average + 0.25).length,
    hasHalf: fraction > 0.25 && fraction <= 0.75,
  };
}
