import { createTaskQueue } from '@/core/createTaskQueue';

/** Runs up to three uploads at the same time. Limited because each one keeps a few megabytes in memory. */
export const queueUpload = createTaskQueue(3);
