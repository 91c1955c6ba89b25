type CamelCase<Key extends string> = Key extends `${infer Head}_${infer Tail}`
  ? `${Head}${Capitalize<CamelCase<Tail>>}`
  : Key;

export type CamelCaseKeys<Value> = Value extends Date
  ? Value
  : Value extends readonly unknown[]
    ? { [Index in keyof Value]: CamelCaseKeys<Value[Index]> }
    : Value extends object
      ? {
          [Key in keyof Value as Key extends string ? CamelCase<Key> : Key]: CamelCaseKeys<
            Value[Key]
          >;
        }
      : Value;

/** Converts keys such as `short_name` to `shortName`, at every depth. Values stay unchanged. */
export function toCamelCaseKeys<Value>(value: Value): CamelCaseKeys<Value> {
  return convertKeys(value, camelCase) as CamelCaseKeys<Value>;
}

/** Converts keys such as `shortName` to `short_name`, at every depth. Values stay unchanged. */
export function toSnakeCaseKeys(value: object): Record<string, unknown> {
  return convertKeys(value, snakeCase) as Record<string, unknown>;
}

function convertKeys(value: unknown, convert: (key: string) => string): unknown {
  if (Array.isArray(value)) return value.map((item) => convertKeys(item, convert));
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;

  const converted: Record<string, unknown> = {};
  for (const key of Object.keys(value)) {
    converted[convert(key)] = convertKeys((value as Record<string, unknown>)[key], convert);
  }
  return converted;
}

// Cached, because a board of 10,000 posts repeats the same few keys.
const camelCaseKeys = new Map<string, string>();

function camelCase(key: string): string {
  if (!key.includes('_')) return key;
  let converted = camelCaseKeys.get(key);
  if (converted === undefined) {
    converted = key.replace(/_([a-z])/gi, (_, letter: string) => letter.toUpperCase());
    camelCaseKeys.set(key, converted);
  }
  return converted;
}

const snakeCase = (key: string) => key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
