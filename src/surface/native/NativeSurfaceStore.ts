import { createContext } from 'react';
import { persist } from 'zustand/middleware';
import { createStore } from 'zustand/vanilla';
import type { Wall } from '@/records/Wall';
import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { PersistentMap } from '../posts/PersistentMap';
import { surfaceStorage, type StoredSurface } from './storedSurface';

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

export const createNativeSurfaceStore = (wall: Wall) =>
  createStore<NativeSurface>()(
    persist(
      (set) => {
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
      },
      {
        name: `@corkel-rn/surface/native-surface-storage/${wall.id}`,
        version: 0,
        storage: surfaceStorage,
        partialize: ({ wall, wallSections, wishes }) => ({ wall, wallSections, wishes }),
        // The board has just come from the service, and may have another title since the copy was made.
        merge: (stored, current) => ({
          ...current,
          ...(stored as StoredSurface),
          wall: current.wall,
        }),
        onRehydrateStorage: () => (restored) => restored?.refreshWall(restored.wall),
      },
    ),
  );

export const NativeSurfaceStoreContext = createContext<NativeSurfaceStore | null>(null);
