import type { Callback } from '@/core/requests/json';

/** For the screens that wait with a callback: nobody else hears of a failure. */
export function tell<Answer>(callback: Callback<Answer>, work: Promise<Answer>): void {
  void work.then(
    (answer) => callback(answer, null),
    (failure) => callback(null, failure),
  );
}
