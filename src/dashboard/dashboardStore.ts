import { createStore } from 'zustand';
import type { DashboardNamespace } from '@/api/accounts/useNamespaces';
import type { DashboardWallsSortingType } from '@/api/boards/dashboardWalls';

type DashboardScreen = {
  name: 'CorkelsStack' | 'SearchScreen' | 'CreateScreen' | 'JoinScreen' | 'MoreScreen';
  /** The typed text while "SearchScreen" is in front. */
  data?: string;
};

type DashboardState = {
  /** The part of the dashboard that is in front. */
  activeScreen: DashboardScreen;
  /** The account in which a new board is made; null until one is chosen. */
  activeCreateWallNamespace: DashboardNamespace | null;
  /** Null leaves the order to the list. */
  sortingOrder: DashboardWallsSortingType | null;
};

export type DashboardStoreState = DashboardState & {
  setActiveScreen: (activeScreen: DashboardScreen) => void;
  setActiveCreateWallNamespace: (namespace: DashboardNamespace | null) => void;
  setSortingOrder: (sortingOrder: DashboardWallsSortingType | null) => void;
  /** Back to the defaults, whatever the store began with. */
  reset: () => void;
};

const defaults: DashboardState = {
  activeScreen: { name: 'CorkelsStack' },
  activeCreateWallNamespace: null,
  sortingOrder: null,
};

export const createDashboardStore = (initial?: Partial<DashboardState>) =>
  createStore<DashboardStoreState>()((set) => ({
    ...defaults,
    ...initial,
    setActiveScreen: (activeScreen) => set({ activeScreen }),
    setActiveCreateWallNamespace: (activeCreateWallNamespace) => set({ activeCreateWallNamespace }),
    setSortingOrder: (sortingOrder) => set({ sortingOrder }),
    reset: () => set(defaults),
  }));

export type DashboardStore = ReturnType<typeof createDashboardStore>;
