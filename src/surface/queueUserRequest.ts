import { createTaskQueue } from '@/core/createTaskQueue';

/**
 * Sends up to four requests for a board's users at the same time. Android sends only five at a time to the same host. On
 * a board with hundreds of users, the app's other requests would otherwise wait for all of them, and time out.
 */
export const queueUserRequest = createTaskQueue(4);
