import { applyMiddleware, combineReducers, createStore, type Reducer } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { appReducer } from './appReducer';
import { screensReducer } from './screens';
import { personReducer, shareReducer } from './smallSlices';
import type { RootState } from './state';

const reducer = combineReducers({
  app: appReducer,
  share: shareReducer,
  person: personReducer,
  screens: screensReducer,
}) as unknown as Reducer<RootState>;

/** For tests: a store with the app's own slices, in which one task runs. */
export function startTask(task: Saga) {
  const tasks = createSagaMiddleware();
  const store = createStore(reducer, applyMiddleware(tasks));
  tasks.run(task);
  return store;
}
