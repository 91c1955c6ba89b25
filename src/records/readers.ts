// For what the first screen waits for: the library behind the other records is larger than that screen.

/** Gives a value of the right form, or nothing. */
export type Reader<Value> = (value: unknown) => Value | undefined;

type Form = Record<string, unknown>;

const isRecord = (value: unknown): value is Form =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const text: Reader<string> = (value) => (typeof value === 'string' ? value : undefined);
export const number: Reader<number> = (value) => (typeof value === 'number' ? value : undefined);
export const integer: Reader<number> = (value) =>
  Number.isSafeInteger(value) ? (value as number) : undefined;
export const flag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);

/** What a request's headers can carry: a token above all. Anything else would fail every request. */
export const headerText: Reader<string> = (value) =>
  typeof value === 'string' && /^[\x20-\x7e]+$/.test(value) ? value : undefined;

/** One of the named texts. */
export const oneOf =
  <const Text extends string>(...texts: Text[]): Reader<Text> =>
  (value) =>
    texts.find((known) => known === value);

export const orNull =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  (value) =>
    value === null ? null : read(value);

/** Without the entries that have another form. */
export const listOf =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  (value) =>
    Array.isArray(value)
      ? value.map(read).filter((entry): entry is Value => entry !== undefined)
      : undefined;

/** A record with any names. */
export const recordOf =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value) =>
    isRecord(value) ? withMembers(value, () => read) : undefined;

/** A record in which a member of the wrong form is missing. Members without a reader stay as they are. */
export const record =
  <Shape extends object>(readers: {
    [Name in keyof Shape]?: Reader<Shape[Name]>;
  }): Reader<Partial<Shape>> =>
  (value) =>
    isRecord(value)
      ? (withMembers(
          value,
          (name) => readers[name as keyof Shape] ?? ((member) => member),
        ) as Partial<Shape>)
      : undefined;

const withMembers = <Value>(value: Form, readerOf: (name: string) => Reader<Value>) =>
  Object.fromEntries(
    Object.entries(value).flatMap(([name, member]) => {
      const read = readerOf(name)(member);
      return read === undefined ? [] : [[name, read]];
    }),
  ) as Record<string, Value>;
