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
  /** Runs as long as its store's provider is there. */
  rootSaga: (dependencies: Dependencies) => Iterator<unknown>;
  /** Tells in the log whose task has failed. */
  name: string;
};

/** For a part of a screen with a store and background tasks of its own, one for each provider. */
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

  function createStoreWithTasks() {
    const tasks = createSagaMiddleware({
      onError: (error) => console.error(`[${name}] The background tasks have ended:`, error),
    });
    const store = createStore(reducer as Reducer<State>, initialState, applyMiddleware(tasks));
    return { store: store as unknown as Store, tasks };
  }

  /** The dependencies of its first drawing are those of the tasks. */
  function StoreProvider({ dependencies, ref, children }: ProviderProps<Store, Dependencies>) {
    const publish = useContext(PublishContext);
    const [{ store, tasks }] = useState(createStoreWithTasks);
    const [firstDependencies] = useState(dependencies);
    useImperativeHandle(ref, () => store, [store]);

    useLayoutEffect(() => {
      const task = tasks.run(rootSaga as Saga, firstDependencies);
      return () => task.cancel();
    }, [tasks, firstDependencies]);
    useLayoutEffect(() => publish(store), [publish, store]);

    return <StoreContext value={store}>{children}</StoreContext>;
  }

  /** Stands around a provider and its neighbours, which see the provider's state, too. */
  function StoreScope({ children }: PropsWithChildren) {
    const [{ relay, publish }] = useState(() => createRelay<State, Actions>(initialState));
    return (
      <PublishContext value={publish}>
        <StoreContext value={relay}>{children}</StoreContext>
      </PublishContext>
    );
  }

  /** The state with the way to change it. Without a provider there is the initial state. */
  function useStoreContext() {
    const { getState, dispatch, subscribe } = useContext(StoreContext);
    return { ...useSyncExternalStore(subscribe, getState), dispatch };
  }

  /** One value, for views that need not be drawn again with every change. */
  function useStoreValue<Value>(select: (state: State) => Value): Value {
    const { getState, subscribe } = useContext(StoreContext);
    return useSyncExternalStore(subscribe, () => select(getState()));
  }

  /** Gives the state of the moment, for what has waited for an answer. */
  const useStoreReader = () => useContext(StoreContext).getState;

  return { StoreProvider, StoreScope, useStoreContext, useStoreValue, useStoreReader };
}

type ProviderProps<Store, Dependencies> = PropsWithChildren<{
  dependencies: Dependencies;
  ref?: Ref<Store>;
}>;

/** A store that shows the one published to it. */
function createRelay<State, Actions extends Action>(initialState: State) {
  let source: LocalStore<State, Actions> | undefined;
  const listeners = new Set<() => void>();
  const tellAll = () => listeners.forEach((listener) => listener());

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
    const unsubscribe = store.subscribe(tellAll);
    tellAll();
    return () => {
      unsubscribe();
      source = undefined;
      tellAll();
    };
  }
  return { relay, publish };
}
