/** Combines the progress of several steps, weighted by `shares`. Each step and the total go from 0 to 1. */
export function createProgressReporter<Step extends string>(
  shares: Record<Step, number>,
  onProgress: (progress: number) => void,
) {
  const steps = Object.entries<number>(shares);
  const total = steps.reduce((sum, [, share]) => sum + share, 0);
  const reached: Partial<Record<string, number>> = {};

  return (step: Step, progress: number) => {
    reached[step] = progress;
    const done = steps.reduce((sum, [name, share]) => sum + share * (reached[name] ?? 0), 0);
    onProgress(done / total);
  };
}
