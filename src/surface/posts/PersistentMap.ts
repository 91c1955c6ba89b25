const bucketCount = 128;
/** In milliseconds. */
const longestPiece = 8;

/**
 * A map that never changes: `with` gives another one, which shares nearly all entries with the
 * first. So a message costs a board of 10,000 posts hardly more than a small one, and whoever
 * compares by identity sees every change.
 */
export class PersistentMap<Value> implements ReadonlyMap<number, Value> {
  private constructor(private readonly buckets: ReadonlyMap<number, Value>[]) {}

  static empty = <Value>() =>
    new PersistentMap<Value>(Array.from({ length: bucketCount }, () => new Map()));

  /** Puts each value under its key; a key without a value goes. */
  with(changes: Iterable<readonly [number, Value | undefined]>): PersistentMap<Value> {
    const changed = new Map<number, Map<number, Value>>();
    for (const [key, value] of changes) {
      const index = bucketOf(key);
      const bucket = changed.get(index) ?? new Map(this.buckets[index]);
      changed.set(index, bucket);
      if (value === undefined) bucket.delete(key);
      else bucket.set(key, value);
    }
    return new PersistentMap(this.buckets.map((bucket, index) => changed.get(index) ?? bucket));
  }

  /** Which entries differ from those of an earlier map, found without a look at what both share. */
  changesSince(earlier: PersistentMap<Value>): { before?: Value; after?: Value }[] {
    return this.buckets.flatMap((bucket, index) => {
      const former = earlier.buckets[index]!;
      if (bucket === former) return [];
      return [...new Set([...former.keys(), ...bucket.keys()])]
        .map((key) => ({ before: former.get(key), after: bucket.get(key) }))
        .filter(({ before, after }) => before !== after);
    });
  }

  /**
   * The JSON of an object with all entries. Only what has changed since the last time is written anew, so that
   * a large board can be stored again and again, and in small pieces, so that nobody has to wait for it.
   */
  async toJsonText(): Promise<string> {
    const parts: string[] = [];
    let begin = performance.now();
    for (const bucket of this.buckets) {
      parts.push(entriesText(bucket));
      if (performance.now() - begin < longestPiece) continue;
      await new Promise((resolve) => setTimeout(resolve));
      begin = performance.now();
    }
    return `{${parts.filter(Boolean).join()}}`;
  }

  get size() {
    return this.buckets.reduce((size, bucket) => size + bucket.size, 0);
  }

  get = (key: number) => this.buckets[bucketOf(key)]!.get(key);
  has = (key: number) => this.buckets[bucketOf(key)]!.has(key);

  // In no particular order:

  *entries(): MapIterator<[number, Value]> {
    for (const bucket of this.buckets) yield* bucket.entries();
  }
  *keys(): MapIterator<number> {
    for (const [key] of this) yield key;
  }
  *values(): MapIterator<Value> {
    for (const [, value] of this) yield value;
  }
  [Symbol.iterator]() {
    return this.entries();
  }
  forEach(callback: (value: Value, key: number, map: ReadonlyMap<number, Value>) => void) {
    for (const [key, value] of this) callback(value, key, this);
  }
}

const bucketOf = (key: number) => Math.abs(Math.trunc(key)) % bucketCount;

const texts = new WeakMap<ReadonlyMap<number, unknown>, string>();

function entriesText(bucket: ReadonlyMap<number, unknown>): string {
  const text = texts.get(bucket) ?? JSON.stringify(Object.fromEntries(bucket)).slice(1, -1);
  texts.set(bucket, text);
  return text;
}
