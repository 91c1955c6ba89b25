import { createContext } from 'react';
import { createStore } from 'zustand/vanilla';
import type { Wall } from '@/records/Wall';
import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { ImmutableMap } from '../posts/ImmutableMap';
import { persistSurface, type StoredSurface } from './storedSurface';

type NativeSurface = StoredSurface & {
  refreshWall: (wall: Wall) => void;
  /** Adds or updates these posts. If `allIds` is given, removes all posts with other IDs. */
  refreshWishes: (wishes: Wish[], allIds?: ReadonlySet<number>) => void;
  refreshWallSections: (sections: WallSection[]) => void;
  addWish: (wish: Wish) => void;
  editWish: (wish: Wish) => void;
  deleteWish: (id: number) => void;
};

export type NativeSurfaceStore = ReturnType<typeof createNativeSurfaceStore>;

/** Creates the store for an open board. It starts with the data stored on the device, and stores each change there. */
export function createNativeSurfaceStore(wall: Wall) {
  const store = createStore<NativeSurface>()((set) => {
    const putWish = (wish: Wish) =>
      set(({ wishes }) => ({ wishes: wishes.with([[wish.id, wish]]) }));
    return {
      wall,
      wallSections: ImmutableMap.empty<WallSection>(),
      wishes: ImmutableMap.empty<Wish>(),
      hasReceivedSections: false,
      hasReceivedWishes: false,
      refreshWall: (wall) => set({ wall }),
      refreshWishes: (list, allIds) =>
        set(({ wishes }) => {
          const removed = allIds ? [...wishes.keys()].filter((id) => !allIds.has(id)) : [];
          const updated = list.map((wish) => [wish.id, wish] as const);
          return {
            wishes: wishes.with([...removed.map((id) => [id, undefined] as const), ...updated]),
            hasReceivedWishes: true,
          };
        }),
      refreshWallSections: (list) =>
        set({
          wallSections: ImmutableMap.empty<WallSection>().with(
            list.map((section) => [section.id, section]),
          ),
          hasReceivedSections: true,
        }),
      addWish: putWish,
      editWish: putWish,
      deleteWish: (id) => set(({ wishes }) => ({ wishes: wishes.with([[id, undefined]]) })),
    };
  });
  void persistSurface(store);
  return store;
}

export const NativeSurfaceStoreContext = createContext<NativeSurfaceStore | null>(null);
