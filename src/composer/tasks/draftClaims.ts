import { buffers, eventChannel } from 'redux-saga';

export type DraftClaimEvent = 'taken' | 'returned';
type ClaimListener = (event: DraftClaimEvent) => void;

const claimsByBoard = new Map<number, ClaimListener[]>();

/**
 * Lets only the newest composer of a board store its drafts. A link can open a board that is already open, and two
 * composers would overwrite each other's drafts. The returned channel reports when a newer composer takes over and when
 * it closes.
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

/**
 * Returns whether the board is open twice. In that case, don't restore posts that seem lost: the other page may still
 * have them and offer to retry.
 */
export const isOpenTwice = (boardId: number) => (claimsByBoard.get(boardId) ?? []).length > 1;
