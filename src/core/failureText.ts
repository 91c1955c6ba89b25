import { __ } from '@/i18n/runtime';
import { Refusal } from './refusal';

/** What to tell a person of any failure: the service's reason when it gave one, never an exception's words. */
export function failureText(failure: unknown): string {
  if (failure instanceof Refusal && failure.message) return failure.message;
  return __('Something went wrong. Please try again.');
}
