import { z } from 'zod';

/**
 * Accepts the listed strings and reads anything else as "unknown". Otherwise, when the service adds a new value, older
 * versions of the app couldn't read boards that use it.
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
