import { buffers, eventChannel } from 'redux-saga';

export type DraftClaimEvent = 'taken' | 'returned';
type ClaimListener = (event: DraftClaimEvent) => void;

const claimsByBoard = new Map<number, ClaimListener[]>();

/**
 * Claims the right to store a board's drafts. A link can open a board that is already open, and two composers would
 * overwrite each other's drafts, so only the newest one stores them. When its channel closes, the previous composer
 * takes over again.
 */
export const claimDrafts = (boardId: number) =>
  eventChannel<DraftClaimEvent>((emit) => {
    const claims = claimsByBoard.get(boardId) ?? [];
    claimsByBoard.set(boardId, claims);
    claims.at(-1)?.('taken');
    claims.push(emit);
    return () => {
      const isLast = claims.at(-1) === emit;
      claims.splice(claims.indexOf(emit), 1);
      if (isLast) claims.at(-1)?.('returned');
    };
  }, buffers.expanding());

/** Returns whether the board is open twice. The page that was opened first may still be saving posts. */
export const isOpenTwice = (boardId: number) => (claimsByBoard.get(boardId) ?? []).length > 1;
