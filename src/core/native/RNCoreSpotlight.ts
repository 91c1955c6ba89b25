import { requireOptionalNativeModule } from 'expo-modules-core';
import { Settings } from '../Settings';
import type { BoardLists, BoardRecord } from '../store/appSlice';

type Spotlight = {
  indexAllCorkels: (boards: BoardRecord[], onEnd: () => void) => void;
  deleteAllIndexes: () => void;
  deleteIndexForKey: (link: string) => void;
};

type AppIndex = {
  addIndex: (title: unknown, link: string, description: unknown) => void;
  deleteAllIndexes: () => void;
};

const spotlight = requireOptionalNativeModule<Spotlight>('RNCoreSpotlight');
const appIndex = requireOptionalNativeModule<AppIndex>('RNAppIndex');

const excludedLists = ['gallery', 'network'];
let currentlyIndexing = false;

/** Adds the user's boards to the device's search. */
export const RNCoreSpotlight = {
  incompatible: () => !Settings.iOS(),

  indexAllCorkels(lists: BoardLists): void {
    console.info('[RNCoreSpotlight] indexing all corkels...');
    if (currentlyIndexing) return;
    const boards = boardsByLink(lists);
    if (Settings.iOS()) {
      if (!spotlight) return;
      currentlyIndexing = true;
      spotlight.indexAllCorkels([...boards.values()], () => {
        currentlyIndexing = false;
      });
      return;
    }
    for (const [link, { title, description }] of boards) {
      appIndex?.addIndex(title, link, description);
    }
  },

  deleteAllIndexes: () => (Settings.iOS() ? spotlight : appIndex)?.deleteAllIndexes(),

  deleteIndexForKey(board?: BoardRecord): void {
    const link = board && linkOf(board);
    if (link && Settings.iOS()) spotlight?.deleteIndexForKey(link);
  },
};

const linkOf = (board: BoardRecord) =>
  (board.links as { permanent?: string } | undefined)?.permanent;

/** Returns each board only once, even if several lists contain it. */
function boardsByLink(lists: BoardLists): Map<string, BoardRecord> {
  const boards = new Map<string, BoardRecord>();
  for (const [name, list] of Object.entries(lists)) {
    if (excludedLists.includes(name)) continue;
    for (const board of list ?? []) {
      const link = linkOf(board);
      if (link) boards.set(link, board);
    }
  }
  return boards;
}
