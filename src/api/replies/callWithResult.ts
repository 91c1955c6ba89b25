import type { Callback } from '@/core/requests/json';

/** The callback has to handle failures, because no other code reports them. */
export function callWithResult<Result>(callback: Callback<Result>, promise: Promise<Result>): void {
  void promise.then(
    (result) => callback(result, null),
    (failure) => callback(null, failure),
  );
}
