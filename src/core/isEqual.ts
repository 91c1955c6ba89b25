import { hashKey } from '@tanstack/react-query';

/** Compares by what JSON can hold, whatever the order of the fields. */
export const isEqual = (one: unknown, other: unknown): boolean =>
  hashKey([one]) === hashKey([other]);
