import type { PlainType } from '../natives/natives';

/** Why the native half would refuse a call, if it would. */
export function refusalOfCall(types: PlainType[], args: unknown[]): string | undefined {
  if (args.length !== types.length) return `takes ${types.length} arguments, got ${args.length}`;
  return firstRefusal(types.map((type, index) => misfit(type, args[index])));
}

/** Expo's functions take fewer arguments when those at the end can be left out. */
export function refusalOfExpoCall(types: string[], args: unknown[]): string | undefined {
  const needed = types.reduce((last, type, index) => (type.endsWith('?') ? last : index + 1), 0);
  if (args.length < needed || args.length > types.length) {
    return `takes ${needed} to ${types.length} arguments, got ${args.length}`;
  }
  return firstRefusal(args.map((value, index) => misfit(fromKotlin(types[index]!), value)));
}

const firstRefusal = (refusals: (string | undefined)[]) => {
  const index = refusals.findIndex(Boolean);
  return index < 0 ? undefined : `needs ${refusals[index]} as argument ${index + 1}`;
};

/** What is wanted in place of the value. */
function misfit(type: PlainType, value: unknown): string | undefined {
  if (typeof type === 'object') {
    if ('optional' in type) return value == null ? undefined : misfit(type.optional, value);
    if ('promise' in type) return undefined;
    if (typeof value !== 'object' || !value) return `an object, got ${kindOf(value)}`;
    for (const [name, inner] of Object.entries(type.object)) {
      const wanted = misfit(inner, (value as Record<string, unknown>)[name]);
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

/** Expo makes its records, lists and classes from many kinds of values. */
function fromKotlin(type: string): PlainType {
  const inner = plain[type.replace('?', '')] ?? 'anything';
  return type.endsWith('?') ? { optional: inner } : inner;
}
