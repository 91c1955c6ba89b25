export function median(values: number[]): number {
  const sorted = [...values].sort((one, other) => one - other);
  return sorted[Math.floor(sorted.length / 2)]!;
}

const line = (title: string, ratio: string, figures: string) =>
  console.log(`${title.padEnd(46)}${ratio.padStart(6)}   ${figures}`);

/** Prints the ratio of two times in milliseconds, followed by the times themselves. */
export function reportRatio(title: string, ours: number, theirs: number) {
  const figure = (value: number) => `${value < 10 ? value.toFixed(1) : Math.round(value)} ms`;
  line(title, (ours / theirs).toFixed(2), `${figure(ours)} / ${figure(theirs)}`);
}

/** Prints a size without a ratio. Most of it is libraries, so there is nothing to compare it with. */
export const reportSize = (title: string, kilobytes: number) =>
  line(title, '', `${Math.round(kilobytes)} kB`);
