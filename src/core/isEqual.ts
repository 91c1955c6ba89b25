import { hashKey } from '@tanstack/react-query';

/** Returns whether two values are equal as JSON, whatever the order of their fields. */
export const isEqual = (one: unknown, other: unknown): boolean =>
  hashKey([one]) === hashKey([other]);
