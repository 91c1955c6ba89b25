import { call } from 'redux-saga/effects';

/** Reports an error that escapes a saga's worker. Otherwise it would end the watcher, too. */
export function guarded<Args extends unknown[]>(worker: (...args: Args) => unknown) {
  return function* (...args: Args) {
    try {
      yield call(worker, ...args);
    } catch (error) {
      console.warn(`[${worker.name}] failed:`, error);
    }
  };
}
