import { z } from 'zod';

/**
 * Accepts the listed strings, and reads all others as "unknown" so that older versions of the app can read records with
 * newer values.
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
