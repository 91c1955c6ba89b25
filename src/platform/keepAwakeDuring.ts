import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const tag = 'work';
let pendingCount = 0;

/** Keeps the screen on until the work is done, because phones pause the work when the screen turns off. */
export async function keepAwakeDuring<Result>(work: Promise<Result>): Promise<Result> {
  pendingCount += 1;
  if (pendingCount === 1) activateKeepAwakeAsync(tag).catch(() => {});
  try {
    return await work;
  } finally {
    pendingCount -= 1;
    if (pendingCount === 0) deactivateKeepAwake(tag).catch(() => {});
  }
}
