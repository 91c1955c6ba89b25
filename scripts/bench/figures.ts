export function median(values: number[]): number {
  const sorted = [...values].sort((one, other) => one - other);
  return sorted[Math.floor(sorted.length / 2)]!;
}

/** One line of the report: the ratio first, then the plain figures it was made from. */
export function report(title: string, ours: number, theirs: number, unit: 'ms' | 'kB') {
  const figure = (value: number) => `${value < 10 ? value.toFixed(1) : Math.round(value)} ${unit}`;
  const ratio = (ours / theirs).toFixed(2);
  console.log(`${title.padEnd(46)}${ratio.padStart(6)}   ${figure(ours)} / ${figure(theirs)}`);
}
