/** The assumed length of a card that hasn't been rendered yet, in points. Includes the gap before the card. */
const defaultLength = 200;

/**
 * The positions of the cards in a list, in points. A card's length is its height in a column or its width in a row,
 * including the gap before it.
 */
export class CardPositions {
  private readonly lengths: Float64Array;
  private readonly starts: Float64Array;
  total = 0;
  /** The last index at which `starts` is up to date. */
  private validUpTo = 0;

  constructor(
    readonly count: number,
    lengthOf: (index: number) => number | undefined,
  ) {
    this.lengths = new Float64Array(count);
    for (let index = 0; index < count; index += 1) {
      this.lengths[index] = lengthOf(index) ?? defaultLength;
      this.total += this.lengths[index]!;
    }
    this.starts = new Float64Array(count + 1);
  }

  setLength(index: number, length: number) {
    if (this.lengths[index] === length) return;
    this.total += length - this.lengths[index]!;
    this.lengths[index] = length;
    this.validUpTo = Math.min(this.validUpTo, index);
  }

  startOf(index: number): number {
    while (this.validUpTo < index) {
      this.starts[this.validUpTo + 1] =
        this.starts[this.validUpTo]! + this.lengths[this.validUpTo]!;
      this.validUpTo += 1;
    }
    return this.starts[index]!;
  }

  /**
   * Returns the index of the card at the given distance from the start of the list, or the last index if the list is
   * shorter.
   */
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
   * Returns the indexes of the first and last card between two distances, and the total length of the cards before and
   * after them. Don't combine values from different calls, because the positions change when a card is measured.
   */
  getRange(start: number, end: number) {
    const [first, last] = [this.indexAt(start), this.indexAt(end)];
    return {
      first,
      last,
      before: this.startOf(first),
      after: this.total - this.startOf(last + 1),
    };
  }
}
