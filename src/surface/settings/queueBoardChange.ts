import { createKeyedQueue } from '@/platform/createKeyedQueue';

/**
 * Runs a change to a board after all earlier changes to the same board have finished, even if the user has left the
 * board in between. The first argument is the board's id. Each request saves the whole board, so changes that run at
 * the same time would undo each other.
 */
export const queueBoardChange = createKeyedQueue<number>();
