import type { PlainType } from '../natives/natives';

/** Returns why native code would reject a call, or undefined if it would accept the call. */
export function getCallError(types: PlainType[], args: unknown[]): string | undefined {
  if (args.length !== types.length) return `takes ${types.length} arguments, got ${args.length}`;
  return getFirstError(types.map((type, index) => getTypeMismatch(type, args[index])));
}

/** Like `getCallError`, but for Expo's functions, whose last arguments can be optional. */
export function getExpoCallError(types: string[], args: unknown[]): string | undefined {
  const needed = types.reduce((last, type, index) => (type.endsWith('?') ? last : index + 1), 0);
  if (args.length < needed || args.length > types.length) {
    return `takes ${needed} to ${types.length} arguments, got ${args.length}`;
  }
  return getFirstError(
    args.map((value, index) => getTypeMismatch(fromKotlin(types[index]!), value)),
  );
}

const getFirstError = (refusals: (string | undefined)[]) => {
  const index = refusals.findIndex(Boolean);
  return index < 0 ? undefined : `needs ${refusals[index]} as argument ${index + 1}`;
};

/** Returns a text such as "number, got string", or undefined if the value has the right type. */
function getTypeMismatch(type: PlainType, value: unknown): string | undefined {
  if (typeof type === 'object') {
    if ('optional' in type)
      return value == null ? undefined : getTypeMismatch(type.optional, value);
    if ('promise' in type) return undefined;
    if (typeof value !== 'object' || !value) return `an object, got ${kindOf(value)}`;
    for (const [name, inner] of Object.entries(type.object)) {
      const wanted = getTypeMismatch(inner, (value as Record<string, unknown>)[name]);
      if (wanted) return `“${name}” to be ${wanted}`;
    }
    return undefined;
  }
  if (type === 'anything' ? value != null : kindOf(value) === type) return undefined;
  return `${type}, got ${kindOf(value)}`;
}

const kindOf = (value: unknown) =>
  value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value;

const plain: Record<string, PlainType> = {
  String: 'string',
  Boolean: 'boolean',
  Int: 'number',
  Long: 'number',
  Double: 'number',
  Float: 'number',
};

/** Accepts any value for Expo's records, lists and classes, because Expo creates them from many kinds of values. */
function fromKotlin(type: string): PlainType {
  const inner = plain[type.replace('?', '')] ?? 'anything';
  return type.endsWith('?') ? { optional: inner } : inner;
}
