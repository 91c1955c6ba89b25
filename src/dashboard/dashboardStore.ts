import { createStore } from 'zustand';
import type { DashboardNamespace } from '@/api/accounts/useNamespaces';
import type { DashboardWallsSortingType } from '@/api/boards/dashboardWalls';

type DashboardScreen = {
  name: 'CorkelsStack' | 'SearchScreen' | 'CreateScreen' | 'JoinScreen' | 'MoreScreen';
  /** The text typed into the search field of "SearchScreen". */
  data?: string;
};

type DashboardState = {
  /**
   * The open tab in narrow windows. In wide ones, the open panel, dialog or menu, or "CorkelsStack" if there is none.
   */
  activeScreen: DashboardScreen;
  /** The account for new boards. Null until one is chosen. */
  activeCreateWallNamespace: DashboardNamespace | null;
  /** The order that the boards are sorted in. Null means the list's default order. */
  sortingOrder: DashboardWallsSortingType | null;
};

export type DashboardStoreState = DashboardState & {
  setActiveScreen: (activeScreen: DashboardScreen) => void;
  setActiveCreateWallNamespace: (namespace: DashboardNamespace | null) => void;
  setSortingOrder: (sortingOrder: DashboardWallsSortingType | null) => void;
  /** Restores the default state, even if the store was created with other initial values. */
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
