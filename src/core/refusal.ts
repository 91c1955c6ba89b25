import { __ } from '@/i18n/runtime';

/**
 * Returns the reason if a response is a refusal, otherwise undefined. Refusals are valid JSON like any other response,
 * so check this before telling the user that something succeeded.
 */
export function getRefusalReason(reply: any): string | undefined {
  const errors = Array.isArray(reply?.errors) ? reply.errors : [];
  if (errors.length > 0) return asText(errors[0]?.detail || errors[0]?.title);
  if (reply?.error) return asText(reply.error);
  // If a board couldn't be changed or deleted, the response has a `message` and a `private` field, but no `error`.
  const isRefusedBoard = reply?.message !== undefined && reply.private !== undefined;
  return isRefusedBoard ? asText(reply.message) : undefined;
}

/**
 * Thrown when the service refuses a request. `message` is the reason, written for users, or empty if the service gave
 * none.
 */
export class Refusal extends Error {}

/** Returns whether a request failed because the service refused it, not because there was no response. */
export const isRefusal = (failure: unknown): boolean =>
  failure instanceof Refusal || (failure instanceof Error && failure.cause instanceof Refusal);

const asText = (reason: unknown) =>
  typeof reason === 'string' && reason ? reason : __('Something went wrong. Please try again.');
