import { z } from 'zod';

/**
 * One of the listed texts, or "unknown" for whatever else the service sends: a value that it
 * learns next year must not cost today's app the whole board.
 */
export function zEnumWithFallback<const Values extends readonly string[]>(values: Values) {
  return z.enum([...values, 'unknown'] as [...Values, 'unknown']).catch('unknown');
}

export function fallbackToKnownValue<Value extends string>(
  value: Value | null | undefined,
  fallback: Exclude<Value, 'unknown'>,
): Exclude<Value, 'unknown'> {
  return value == null || value === 'unknown' ? fallback : (value as Exclude<Value, 'unknown'>);
}
