import type { Callback } from '@/core/requests/json';

/**
 * Passes the promise's result or error to the callback. The callback must handle errors, because no other code reports
 * them.
 */
export function callWithResult<Result>(callback: Callback<Result>, promise: Promise<Result>): void {
  void promise.then(
    (result) => callback(result, null),
    (failure) => callback(null, failure),
  );
}
