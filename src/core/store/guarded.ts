import { call } from 'redux-saga/effects';

/** Logs the worker's errors. Otherwise, an error would also stop the watcher. */
export function guarded<Args extends unknown[]>(worker: (...args: Args) => unknown) {
  return function* (...args: Args) {
    try {
      yield call(worker, ...args);
    } catch (error) {
      console.warn(`[${worker.name}] failed:`, error);
    }
  };
}
