/** Of a card that nobody has seen yet, with the gap before it. */
const expectedLength = 200;

/** Where the cards of one list lie, in points from its start. Each comes with the gap before it. */
export class CardPositions {
  private readonly lengths: Float64Array;
  private readonly starts: Float64Array;
  /** Of all cards together. */
  total = 0;
  /** The starts up to this card are worked out. */
  private reached = 0;

  constructor(
    readonly count: number,
    lengthOf: (index: number) => number | undefined,
  ) {
    this.lengths = new Float64Array(count);
    for (let index = 0; index < count; index += 1) {
      this.lengths[index] = lengthOf(index) ?? expectedLength;
      this.total += this.lengths[index]!;
    }
    this.starts = new Float64Array(count + 1);
  }

  measure(index: number, length: number) {
    if (this.lengths[index] === length) return;
    this.total += length - this.lengths[index]!;
    this.lengths[index] = length;
    this.reached = Math.min(this.reached, index);
  }

  startOf(index: number): number {
    while (this.reached < index) {
      this.starts[this.reached + 1] = this.starts[this.reached]! + this.lengths[this.reached]!;
      this.reached += 1;
    }
    return this.starts[index]!;
  }

  /** The card at a distance from the start; beyond the end the last one. */
  indexAt(distance: number): number {
    let [low, high] = [0, this.count - 1];
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (this.startOf(middle) <= distance) low = middle;
      else high = middle - 1;
    }
    return Math.max(0, low);
  }

  /**
   * The cards between two distances, and how much room those before and behind them take: one answer, since all
   * of it changes when a card is measured.
   */
  between(start: number, end: number) {
    const [first, last] = [this.indexAt(start), this.indexAt(end)];
    return {
      first,
      last,
      before: this.startOf(first),
      behind: this.total - this.startOf(last + 1),
    };
  }
}
