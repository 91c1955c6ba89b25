import { __ } from '@/i18n/runtime';
import { Refusal } from './refusal';

/**
 * Thrown when the service doesn't respond, or when its response is unreadable. `message` is for the user, `cause` for
 * crash reports.
 */
export class NoResponseError extends Error {
  constructor(
    readonly reason: 'unreachable' | 'timeout' | 'unreadable',
    cause?: unknown,
  ) {
    super(
      reason === 'unreadable'
        ? __('There was an issue with your request. Please try again later!')
        : __('Please check your internet connection and try again'),
      { cause },
    );
  }
}

/**
 * Throws if the status means that the service is failing or overloaded. Call this before reading the response's body,
 * which may still look valid.
 */
export function throwIfUnavailable({ status }: Pick<Response, 'status'>) {
  if (status === 408 || status === 429 || status >= 500) throw new NoResponseError('unreadable');
}

/**
 * Returns the text to show the user for any error: the error's own text if it was written for users, otherwise
 * `fallback`. Pass the error, not `error.message`, because strings are returned unchanged.
 */
export function failureText(
  failure: unknown,
  fallback = __('Something went wrong. Please try again.'),
): string {
  if (typeof failure === 'string') return failure || fallback;
  if (failure instanceof Refusal || failure instanceof NoResponseError)
    return failure.message || fallback;
  const reply = Object(failure) as { message?: unknown; error?: unknown; cause?: unknown };
  // The messages of other errors aren't written for users. If a refusal caused the error, use the refusal's message.
  if ('stack' in reply)
    return reply.cause instanceof Refusal ? failureText(reply.cause, fallback) : fallback;
  // The reason can itself be an object, so search it for the text.
  const { message, error } = reply;
  const reason = message || error;
  return reason ? failureText(reason, fallback) : fallback;
}
