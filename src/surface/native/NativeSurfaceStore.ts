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
  /** Posts that the list lacks stay, until the ids of all posts are known. */
  refreshWishes: (wishes: Wish[], allIds?: ReadonlySet<number>) => void;
  refreshWallSections: (sections: WallSection[]) => void;
  addWish: (wish: Wish) => void;
  editWish: (wish: Wish) => void;
  deleteWish: (id: number) => void;
};

export type NativeSurfaceStore = ReturnType<typeof createNativeSurfaceStore>;

/** The store of one board. It begins with what the device kept of it, and is kept in its turn. */
export function createNativeSurfaceStore(wall: Wall) {
  const store = createStore<NativeSurface>()((set) => {
    const putWish = (wish: Wish) =>
      set(({ wishes }) => ({ wishes: wishes.with([[wish.id, wish]]) }));
    return {
      wall,
      wallSections: PersistentMap.empty<WallSection>(),
      wishes: PersistentMap.empty<Wish>(),
      areSectionsTold: false,
      areWishesTold: false,
      refreshWall: (wall) => set({ wall }),
      refreshWishes: (list, allIds) =>
        set(({ wishes }) => {
          const gone = allIds ? [...wishes.keys()].filter((id) => !allIds.has(id)) : [];
          const told = list.map((wish) => [wish.id, wish] as const);
          return {
            wishes: wishes.with([...gone.map((id) => [id, undefined] as const), ...told]),
            areWishesTold: true,
          };
        }),
      refreshWallSections: (list) =>
        set({
          wallSections: PersistentMap.empty<WallSection>().with(
            list.map((section) => [section.id, section]),
          ),
          areSectionsTold: true,
        }),
      addWish: putWish,
      editWish: putWish,
      deleteWish: (id) => set(({ wishes }) => ({ wishes: wishes.with([[id, undefined]]) })),
    };
  });
  void keepSurface(store);
  return store;
}

export const NativeSurfaceStoreContext = createContext<NativeSurfaceStore | null>(null);
