import { buffers, eventChannel } from 'redux-saga';

export type DraftClaimEvent = 'taken' | 'returned';
type Claim = {
  emit: (event: DraftClaimEvent) => void;
  keepsPosts: () => boolean;
  /** Whether a newer composer for the same board has opened since. */
  wasCovered?: boolean;
};

const claimsByBoard = new Map<number, Claim[]>();

/**
 * Passes a board's drafts to its newest composer. A link can open a board that is already open, and both composers
 * would show the same drafts. The returned channel reports when a newer composer opens and when it closes. `keepsPosts`
 * returns whether the posts stay open in this composer while a newer one covers it.
 */
export const claimDrafts = (boardId: number, keepsPosts: () => boolean) =>
  eventChannel<DraftClaimEvent>((emit) => {
    const claims = claimsByBoard.get(boardId) ?? [];
    claimsByBoard.set(boardId, claims);
    const covered = claims.at(-1);
    if (covered) {
      covered.wasCovered = true;
      covered.emit('taken');
    }
    const claim: Claim = { emit, keepsPosts };
    claims.push(claim);
    return () => {
      const isLast = claims.at(-1) === claim;
      claims.splice(claims.indexOf(claim), 1);
      if (isLast) claims.at(-1)?.emit('returned');
    };
  }, buffers.expanding());

/**
 * Returns whether the board is open twice, or was until the user returned to its older composer. In that case, restore
 * posts that seem lost only at the next visit: the other page may still have them and offer to retry, or they may have
 * reached the board since it was last fetched.
 */
export const hasBeenOpenTwice = (boardId: number) =>
  (claimsByBoard.get(boardId) ?? []).some(({ wasCovered }) => wasCovered);

/** Returns whether an older composer has kept the board's drafts open. Loading them again would duplicate them. */
export const areDraftsOpen = (boardId: number) =>
  (claimsByBoard.get(boardId) ?? []).some(({ keepsPosts }) => keepsPosts());
