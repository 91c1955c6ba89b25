import { applyMiddleware, combineReducers, createStore, type Reducer } from 'redux';
import { persistReducer, persistStore } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/es/stateReconciler/autoMergeLevel2';
import createSagaMiddleware from 'redux-saga';
import { appReducer } from '@/core/store/appReducer';
import { connectionRestored } from '@/core/connection/connectionConfig';
import { FilesystemStorage } from '@/core/store/FilesystemStorage';
import { screensReducer } from '@/core/store/screens';
import { debugReducer, personReducer, readyReducer, shareReducer } from '@/core/store/smallSlices';
import type { RootState } from '@/core/store/state';
import { bindStore } from '@/core/store/store';
import { rootSaga } from './rootSaga';

const rootReducer = combineReducers({
  app: appReducer,
  share: shareReducer,
  ready: readyReducer,
  person: personReducer,
  screens: screensReducer,
  debug: debugReducer,
}) as unknown as Reducer<RootState>;

const storage = new FilesystemStorage();

const persistedReducer = persistReducer(
  {
    key: 'root',
    storage: {
      ...storage,
      // The first requests go out as soon as the state is back: they need to know their server by then.
      getItem: async (key: string) => {
        const [record] = await Promise.all([storage.getItem(key), connectionRestored]);
        return record;
      },
    },
    whitelist: ['app', 'share'],
    // The storage turns records into text itself, since the token must not stand in it.
    serialize: false,
    deserialize: false,
    // Without a time limit: a slow restore must not end in an empty state that is then written.
    timeout: 0,
    // A state stored by an older version lacks the newer fields; those keep their first values.
    stateReconciler: autoMergeLevel2,
  } as Parameters<typeof persistReducer<RootState>>[0],
  rootReducer,
);

export function configureStore() {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(persistedReducer, applyMiddleware(sagaMiddleware));
  bindStore(store);
  // The tasks that wait for the restore listen before it begins.
  sagaMiddleware.run(rootSaga);
  let tellRestored = () => {};
  const stateRestored = new Promise<void>((resolve) => (tellRestored = resolve));
  const persistor = persistStore(store, null, () => tellRestored());
  return { store, persistor, stateRestored };
}

export const { store, persistor, stateRestored } = configureStore();
