// Parsers for the data that the first screen needs. They don't use Zod, because loading it would delay that screen.

/** Returns the value if it is valid, otherwise undefined. */
export type Parser<Value> = (value: unknown) => Value | undefined;

type UnknownRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is UnknownRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const text: Parser<string> = (value) => (typeof value === 'string' ? value : undefined);
export const number: Parser<number> = (value) => (typeof value === 'number' ? value : undefined);
export const integer: Parser<number> = (value) =>
  Number.isSafeInteger(value) ? (value as number) : undefined;
export const flag: Parser<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);

/**
 * Text that can be sent in a request header. An invalid character in the stored token would make every request fail.
 */
export const headerSafeText: Parser<string> = (value) =>
  typeof value === 'string' && /^[\x20-\x7e]+$/.test(value) ? value : undefined;

export const oneOf =
  <const Text extends string>(...texts: Text[]): Parser<Text> =>
  (value) =>
    texts.find((known) => known === value);

export const nullable =
  <Value>(parse: Parser<Value>): Parser<Value | null> =>
  (value) =>
    value === null ? null : parse(value);

/** Parses an array, and skips the entries that `parse` rejects. */
export const listOf =
  <Value>(parse: Parser<Value>): Parser<Value[]> =>
  (value) =>
    Array.isArray(value)
      ? value.map(parse).filter((entry): entry is Value => entry !== undefined)
      : undefined;

/** Parses an object with any keys, and drops the values that `parse` rejects. */
export const recordOf =
  <Value>(parse: Parser<Value>): Parser<Record<string, Value>> =>
  (value) =>
    isRecord(value) ? parseFields(value, () => parse) : undefined;

/** Parses an object, and drops the fields that their parser rejects. Fields without a parser are kept unchanged. */
export const objectWith =
  <Shape extends object>(parsers: {
    [Name in keyof Shape]?: Parser<Shape[Name]>;
  }): Parser<Partial<Shape>> =>
  (value) =>
    isRecord(value)
      ? (parseFields(
          value,
          (name) => parsers[name as keyof Shape] ?? ((field) => field),
        ) as Partial<Shape>)
      : undefined;

const parseFields = <Value>(value: UnknownRecord, getParser: (name: string) => Parser<Value>) =>
  Object.fromEntries(
    Object.entries(value).flatMap(([name, field]) => {
      const parsed = getParser(name)(field);
      return parsed === undefined ? [] : [[name, parsed]];
    }),
  ) as Record<string, Value>;
