import { applyMiddleware, combineReducers, createStore, type Reducer } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { appReducer } from './appReducer';
import { screensReducer } from './screensSlice';
import { userChangeCountReducer, shareReducer } from './smallSlices';
import type { RootState } from './state';

const reducer = combineReducers({
  app: appReducer,
  share: shareReducer,
  userChangeCount: userChangeCountReducer,
  screens: screensReducer,
}) as unknown as Reducer<RootState>;

export function createTestStore(saga: Saga) {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(reducer, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(saga);
  return store;
}
