/** What was begun last, by board. */
const lastChanges = new Map<number, Promise<unknown>>();

/**
 * Changes a board once its earlier changes have ended. Its record is saved whole: a save that is still on the way would
 * undo what another one has changed meanwhile, also one from an earlier visit of the board.
 */
export function changeInTurn<Answer>(
  wallId: number,
  change: () => Promise<Answer>,
): Promise<Answer> {
  const changed = (lastChanges.get(wallId) ?? Promise.resolve()).then(change);
  lastChanges.set(
    wallId,
    changed.catch(() => {}), // whoever wanted the change hears of it
  );
  return changed;
}
