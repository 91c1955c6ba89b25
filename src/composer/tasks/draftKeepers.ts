import { buffers, eventChannel } from 'redux-saga';

export type DraftTurn = 'taken' | 'returned';
type Keeper = (turn: DraftTurn) => void;

const keepersByBoard = new Map<number, Keeper[]>();

/**
 * A link can lead to the very board that is open, and two composers would write over each other's drafts. So the one
 * that came last keeps them, and gives them back to the one before when the channel is closed.
 */
export const keepDraftsOf = (boardId: number) =>
  eventChannel<DraftTurn>((tell) => {
    const keepers = keepersByBoard.get(boardId) ?? [];
    keepersByBoard.set(boardId, keepers);
    keepers.at(-1)?.('taken');
    keepers.push(tell);
    return () => {
      const isLast = keepers.at(-1) === tell;
      keepers.splice(keepers.indexOf(tell), 1);
      if (isLast) keepers.at(-1)?.('returned');
    };
  }, buffers.expanding());

/** Whether the board lies over itself, with a page below that may still be saving. */
export const isOpenTwice = (boardId: number) => (keepersByBoard.get(boardId) ?? []).length > 1;
