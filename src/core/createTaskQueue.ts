/** Creates a function that runs tasks, but only a limited number at the same time. Later tasks wait for their turn. */
export function createTaskQueue(limit: number) {
  let running = 0;
  const waiting: (() => void)[] = [];

  return async function runInTurn<Result>(task: () => Promise<Result>): Promise<Result> {
    if (running < limit) running += 1;
    else await new Promise<void>((resolve) => waiting.push(resolve));
    try {
      return await task();
    } finally {
      const next = waiting.shift();
      // Give the free slot to the task that has waited longest.
      if (next) next();
      else running -= 1;
    }
  };
}
