/*
 * Creates one zustand store for each mounted provider and hands it down through React context.
 * Components below it read parts of that store through a selector, so they don't depend on the
 * whole state.
 */
import { createContext, useContext, useState, type PropsWithChildren } from 'react';
import { useStoreWithEqualityFn } from 'zustand/traditional';
import {
  createDashboardStore,
  type DashboardStore,
  type DashboardStoreState,
} from './dashboardStore';

const DashboardContext = createContext<DashboardStore | null>(null);

type DashboardProviderProps = PropsWithChildren<Parameters<typeof createDashboardStore>[0]>;

/** Provides the state that the parts of the dashboard share. All props except `children` are initial values for it. */
export function DashboardProvider({ children, ...initial }: DashboardProviderProps) {
  // The initializer runs only on mount. Later changes to the initial props don't reach the store.
  const [store] = useState(() => createDashboardStore(initial));
  return <DashboardContext value={store}>{children}</DashboardContext>;
}

/**
 * Without isEqual, selections are compared by identity, so a selector that builds a new object
 * each time should come with an isEqual.
 */
export function useDashboardContext<Selected>(
  selector: (state: DashboardStoreState) => Selected,
  isEqual?: (a: Selected, b: Selected) => boolean,
): Selected {
  const store = useContext(DashboardContext);
  if (!store) throw new Error('Missing DashboardContext.Provider in the tree');
  return useStoreWithEqualityFn(store, selector, isEqual);
}
