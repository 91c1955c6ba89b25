import { hashKey } from '@tanstack/react-query';

/** Compares two values as JSON, ignoring the order of their fields. */
export const isEqual = (one: unknown, other: unknown): boolean =>
  hashKey([one]) === hashKey([other]);
