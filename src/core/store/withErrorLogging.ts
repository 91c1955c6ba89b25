import { call } from 'redux-saga/effects';

/**
 * Catches and logs the worker's errors. Otherwise, one error would stop the watcher, which would then ignore
 * all later actions.
 */
export function withErrorLogging<Args extends unknown[]>(worker: (...args: Args) => unknown) {
  return function* (...args: Args) {
    try {
      yield call(worker, ...args);
    } catch (error) {
      console.warn(`[${worker.name}] failed:`, error);
    }
  };
}
