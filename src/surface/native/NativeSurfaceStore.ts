import { createContext } from 'react';
import { createStore } from 'zustand/vanilla';
import type { Wall } from '@/records/Wall';
import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { PersistentMap } from '../posts/PersistentMap';
import { keepSurface, type StoredSurface } from './storedSurface';

/** An open board. Its maps never change in place. */
type NativeSurface = StoredSurface & {
  refreshWall: (wall: Wall) => void;
  /** Posts that the list lacks stay. */
  refreshWishes: (wishes: Wish[]) => void;
  refreshWallSections: (sections: WallSection[]) => void;
  addWish: (wish: Wish) => void;
  editWish: (wish: Wish) => void;
  deleteWish: (id: number) => void;
};

export type NativeSurfaceStore = ReturnType<typeof createNativeSurfaceStore>;

/** The store of one board. It begins with what the device kept of it, and is kept in its turn. */
export function createNativeSurfaceStore(wall: Wall) {
  const store = createStore<NativeSurface>()((set) => {
    const refreshWishes = (list: Wish[]) =>
      set(({ wishes }) => ({ wishes: wishes.with(list.map((wish) => [wish.id, wish])) }));
    const putWish = (wish: Wish) => refreshWishes([wish]);
    return {
      wall,
      wallSections: PersistentMap.empty<WallSection>(),
      wishes: PersistentMap.empty<Wish>(),
      refreshWall: (wall) => set({ wall }),
      refreshWishes,
      refreshWallSections: (list) =>
        set(({ wallSections }) => ({
          wallSections: wallSections.with(list.map((section) => [section.id, section])),
        })),
      addWish: putWish,
      editWish: putWish,
      deleteWish: (id) => set(({ wishes }) => ({ wishes: wishes.with([[id, undefined]]) })),
    };
  });
  void keepSurface(store);
  return store;
}

export const NativeSurfaceStoreContext = createContext<NativeSurfaceStore | null>(null);
