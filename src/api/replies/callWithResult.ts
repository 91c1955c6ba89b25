import type { ResultCallback } from '@/core/requests/json';

/**
 * Passes the promise's result or error to the callback. The callback must handle errors, because no other code reports
 * them.
 */
export function callWithResult<Result>(
  callback: ResultCallback<Result>,
  promise: Promise<Result>,
): void {
  void promise.then(
    (result) => callback(result, null),
    (failure) => callback(null, failure),
  );
}
