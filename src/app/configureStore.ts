import { applyMiddleware, combineReducers, createStore, type Reducer } from 'redux';
import { persistReducer, persistStore } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/es/stateReconciler/autoMergeLevel2';
import createSagaMiddleware from 'redux-saga';
import { appReducer } from '@/core/store/appReducer';
import { connectionRestored } from '@/core/connection/connectionConfig';
import { FilesystemStorage } from '@/core/store/FilesystemStorage';
import { screensReducer } from '@/core/store/screensSlice';
import {
  debugReducer,
  userChangeCountReducer,
  readyReducer,
  shareReducer,
} from '@/core/store/smallSlices';
import type { RootState } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import { rootSaga } from './rootSaga';

const rootReducer = combineReducers({
  app: appReducer,
  share: shareReducer,
  ready: readyReducer,
  userChangeCount: userChangeCountReducer,
  screens: screensReducer,
  debug: debugReducer,
}) as unknown as Reducer<RootState>;

const storage = new FilesystemStorage();

const persistedReducer = persistReducer(
  {
    key: 'root',
    storage: {
      ...storage,
      // Also wait until the selected server has been restored. The first requests start as soon as the state is ready,
      // and would otherwise go to the wrong host.
      getItem: async (key: string) => {
        const [record] = await Promise.all([storage.getItem(key), connectionRestored]);
        return record;
      },
    },
    whitelist: ['app', 'share'],
    // `FilesystemStorage` serializes the state itself, because it has to leave out the token.
    serialize: false,
    deserialize: false,
    // No time limit: after a timeout redux-persist would start with an empty state and overwrite the stored one.
    timeout: 0,
    // State stored by an older version lacks the newer fields. Merge it with the initial state, which contains them.
    stateReconciler: autoMergeLevel2,
  } as Parameters<typeof persistReducer<RootState>>[0],
  rootReducer,
);

export function configureStore() {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(persistedReducer, applyMiddleware(sagaMiddleware));
  bindStore(store);
  // Start the sagas before `persistStore` so that they don't miss its `REHYDRATE` action.
  sagaMiddleware.run(rootSaga);
  let markRestored = () => {};
  const stateRestored = new Promise<void>((resolve) => (markRestored = resolve));
  const persistor = persistStore(store, null, () => markRestored());
  return { store, persistor, stateRestored };
}

export const { store, persistor, stateRestored } = configureStore();
