import { __ } from '@/i18n/runtime';
import { Refusal } from './refusal';

/** No answer came, or none that the app can read. Its message is for people, the cause for reports. */
export class NoAnswer extends Error {
  constructor(
    readonly reason: 'unreachable' | 'late' | 'unreadable',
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

/** A broken or busy service answers nothing, and refuses nobody, though what it sends can look like either. */
export function requireAnswer({ status }: Pick<Response, 'status'>) {
  if (status === 408 || status === 429 || status >= 500) throw new NoAnswer('unreadable');
}

/**
 * What to tell a person of any failure: the service's reason when it gave one, else what to do next, never an
 * exception's words. Texts are taken for sentences of ours, so hand on the failure itself and not its message.
 */
export function failureText(
  failure: unknown,
  otherwise = __('Something went wrong. Please try again.'),
): string {
  if (typeof failure === 'string') return failure || otherwise;
  if (failure instanceof Refusal || failure instanceof NoAnswer)
    return failure.message || otherwise;
  const reply = Object(failure) as { message?: unknown; error?: unknown; cause?: unknown };
  // An exception, written for reports. The refusal behind it is for people.
  if ('stack' in reply)
    return reply.cause instanceof Refusal ? failureText(reply.cause, otherwise) : otherwise;
  // A reply's reason can be a record again.
  const { message, error } = reply;
  const reason = message || error;
  return reason ? failureText(reason, otherwise) : otherwise;
}
