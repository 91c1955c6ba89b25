import { createKeyedQueue } from '@/platform/createKeyedQueue';

/**
 * Runs changes to the same board one after another, even if the user leaves the board. Each request saves the whole
 * board, so simultaneous changes would undo each other. The first argument is the board's ID.
 */
export const queueBoardChange = createKeyedQueue<number>();
