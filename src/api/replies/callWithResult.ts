import type { Callback } from '@/core/requests/json';

/**
 * Calls back with the result or the failure of a promise. The callback has to report failures, because nothing else
 * does.
 */
export function callWithResult<Result>(callback: Callback<Result>, promise: Promise<Result>): void {
  void promise.then(
    (result) => callback(result, null),
    (failure) => callback(null, failure),
  );
}
