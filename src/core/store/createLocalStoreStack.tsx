import {
  createContext,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
  type PropsWithChildren,
  type Ref,
} from 'react';
import { applyMiddleware, createStore, type Action, type Reducer } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';

export type LocalStore<State, Actions extends Action> = {
  getState: () => State;
  dispatch: (action: Actions) => unknown;
  subscribe: (listener: () => void) => () => void;
};

type Options<State, Actions extends Action, Dependencies> = {
  initialState: State;
  reducer: (state: State, action: Actions) => State;
  /** Runs while the store's provider is mounted. */
  rootSaga: (dependencies: Dependencies) => Iterator<unknown>;
  /** Shown in the log if a saga fails. */
  name: string;
};

/**
 * Creates a provider and hooks that give a part of a screen its own store and sagas. Each mounted provider has its own
 * store.
 */
export function createLocalStoreStack<State extends object, Actions extends Action, Dependencies>({
  initialState,
  reducer,
  rootSaga,
  name,
}: Options<State, Actions, Dependencies>) {
  type Store = LocalStore<State, Actions>;

  const StoreContext = createContext<Store>({
    getState: () => initialState,
    dispatch: () => undefined,
    subscribe: () => () => {},
  });
  const PublishContext = createContext<(store: Store) => () => void>(() => () => {});

  function createStoreWithSagas() {
    const sagaMiddleware = createSagaMiddleware({
      onError: (error) => console.error(`[${name}] The background tasks have ended:`, error),
    });
    const store = createStore(
      reducer as Reducer<State>,
      initialState,
      applyMiddleware(sagaMiddleware),
    );
    return { store: store as unknown as Store, sagaMiddleware };
  }

  /** Passes the dependencies from its first render to the sagas, and ignores later changes to them. */
  function StoreProvider({ dependencies, ref, children }: ProviderProps<Store, Dependencies>) {
    const publish = useContext(PublishContext);
    const [{ store, sagaMiddleware }] = useState(createStoreWithSagas);
    const [firstDependencies] = useState(dependencies);
    useImperativeHandle(ref, () => store, [store]);

    useLayoutEffect(() => {
      const task = sagaMiddleware.run(rootSaga as Saga, firstDependencies);
      return () => task.cancel();
    }, [sagaMiddleware, firstDependencies]);
    useLayoutEffect(() => publish(store), [publish, store]);

    return <StoreContext value={store}>{children}</StoreContext>;
  }

  /** Lets components next to a provider use its state too. Wrap this around the provider and these components. */
  function StoreScope({ children }: PropsWithChildren) {
    const [{ relay, publish }] = useState(() => createRelay<State, Actions>(initialState));
    return (
      <PublishContext value={publish}>
        <StoreContext value={relay}>{children}</StoreContext>
      </PublishContext>
    );
  }

  /**
   * Returns the state's fields and `dispatch`. Without a provider, the fields have their initial values and `dispatch`
   * does nothing.
   */
  function useStoreContext() {
    const { getState, dispatch, subscribe } = useContext(StoreContext);
    return { ...useSyncExternalStore(subscribe, getState), dispatch };
  }

  /** Returns one value from the state. The component re-renders only if this value changes. */
  function useStoreValue<Value>(select: (state: State) => Value): Value {
    const { getState, subscribe } = useContext(StoreContext);
    return useSyncExternalStore(subscribe, () => select(getState()));
  }

  /** Returns a function that reads the latest state, for example after a response has arrived. */
  const useStoreReader = () => useContext(StoreContext).getState;

  return { StoreProvider, StoreScope, useStoreContext, useStoreValue, useStoreReader };
}

type ProviderProps<Store, Dependencies> = PropsWithChildren<{
  dependencies: Dependencies;
  ref?: Ref<Store>;
}>;

/**
 * Creates the store that a `StoreScope` gives to components outside the `StoreProvider`. It forwards every call to the
 * provider's store.
 */
function createRelay<State, Actions extends Action>(initialState: State) {
  let source: LocalStore<State, Actions> | undefined;
  const listeners = new Set<() => void>();
  const notifyListeners = () => listeners.forEach((listener) => listener());

  const relay: LocalStore<State, Actions> = {
    getState: () => source?.getState() ?? initialState,
    dispatch: (action) => source?.dispatch(action),
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  function publish(store: LocalStore<State, Actions>) {
    source = store;
    const unsubscribe = store.subscribe(notifyListeners);
    notifyListeners();
    return () => {
      unsubscribe();
      source = undefined;
      notifyListeners();
    };
  }
  return { relay, publish };
}
