import { createTurns } from '@/platform/createTurns';

/**
 * Changes a board, named by its id, once its earlier changes have ended. Its record is saved whole: a save that is still
 * on the way would undo what another one has changed meanwhile, also one from an earlier visit of the board.
 */
export const changeInTurn = createTurns<number>();
