import type { Callback } from '@/core/requests/json';

/** Passes the result or the failure of a promise to a callback. Failures aren't reported anywhere else. */
export function callWithResult<Result>(callback: Callback<Result>, promise: Promise<Result>): void {
  void promise.then(
    (result) => callback(result, null),
    (failure) => callback(null, failure),
  );
}
