import { __ } from '@/i18n/runtime';

/**
 * Why the service refused, as a text to show, or nothing when it did not: a refusal is a readable
 * reply like any other, so whoever tells the user "done" asks here first.
 */
export function refusalOf(reply: any): string | undefined {
  const errors = Array.isArray(reply?.errors) ? reply.errors : [];
  if (errors.length > 0) return asText(errors[0]?.detail || errors[0]?.title);
  if (reply?.error) return asText(reply.error);
  // A board that could not be changed or deleted.
  const isRefusedBoard = reply?.message !== undefined && reply.private !== undefined;
  return isRefusedBoard ? asText(reply.message) : undefined;
}

/** A request that the service understood and would not do. Its message is the reason, for people to read. */
export class Refusal extends Error {}

/** Whether a request failed because the service would not do it, and not for want of an answer. */
export const isRefusal = (failure: unknown): boolean =>
  failure instanceof Refusal || (failure instanceof Error && failure.cause instanceof Refusal);

const asText = (reason: unknown) =>
  typeof reason === 'string' && reason ? reason : __('Something went wrong. Please try again.');
