const bucketCount = 128;
/** How long `toJsonText` may block the app before it pauses, in milliseconds. */
const maxBlockingTime = 8;

/**
 * A map that never changes: `with` returns a new map, which shares nearly all entries with the old one. This keeps
 * realtime updates fast even on a board with 10,000 posts, and changes can be detected by comparing references.
 */
export class ImmutableMap<Value> implements ReadonlyMap<number, Value> {
  private constructor(private readonly buckets: ReadonlyMap<number, Value>[]) {}

  static empty = <Value>() =>
    new ImmutableMap<Value>(Array.from({ length: bucketCount }, () => new Map()));

  /** Returns a copy with the changes applied. An undefined value removes its key. */
  with(changes: Iterable<readonly [number, Value | undefined]>): ImmutableMap<Value> {
    const changed = new Map<number, Map<number, Value>>();
    for (const [key, value] of changes) {
      const index = bucketOf(key);
      const bucket = changed.get(index) ?? new Map(this.buckets[index]);
      changed.set(index, bucket);
      if (value === undefined) bucket.delete(key);
      else bucket.set(key, value);
    }
    return new ImmutableMap(this.buckets.map((bucket, index) => changed.get(index) ?? bucket));
  }

  /** Returns the entries that differ from those of an earlier map. */
  changesSince(earlier: ImmutableMap<Value>): { before?: Value; after?: Value }[] {
    return this.buckets.flatMap((bucket, index) => {
      const earlierBucket = earlier.buckets[index]!;
      if (bucket === earlierBucket) return [];
      return [...new Set([...earlierBucket.keys(), ...bucket.keys()])]
        .map((key) => ({ before: earlierBucket.get(key), after: bucket.get(key) }))
        .filter(({ before, after }) => before !== after);
    });
  }

  /**
   * Returns the entries as the JSON text of an object. Converts only the buckets that have changed since the last call,
   * because a large board is stored often. Pauses regularly so that it doesn't block the app.
   */
  async toJsonText(): Promise<string> {
    const parts: string[] = [];
    let startTime = performance.now();
    for (const bucket of this.buckets) {
      parts.push(stringifyEntries(bucket));
      if (performance.now() - startTime < maxBlockingTime) continue;
      await new Promise((resolve) => setTimeout(resolve));
      startTime = performance.now();
    }
    return `{${parts.filter(Boolean).join()}}`;
  }

  get size() {
    return this.buckets.reduce((size, bucket) => size + bucket.size, 0);
  }

  get = (key: number) => this.buckets[bucketOf(key)]!.get(key);
  has = (key: number) => this.buckets[bucketOf(key)]!.has(key);

  // The following methods return the entries in no particular order.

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

const bucketTexts = new WeakMap<ReadonlyMap<number, unknown>, string>();

function stringifyEntries(bucket: ReadonlyMap<number, unknown>): string {
  const text = bucketTexts.get(bucket) ?? JSON.stringify(Object.fromEntries(bucket)).slice(1, -1);
  bucketTexts.set(bucket, text);
  return text;
}
