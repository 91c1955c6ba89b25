import { keyValueStore } from '@/platform/keyValueStore';
import { AppVersion } from './AppVersion';

/** An answer of the service, with the key that the query cache knows it by. */
export type SeenList = { queryKey: readonly unknown[]; data: unknown };

type SeenLists = { version: string; userId: unknown; lists: SeenList[] };

const storageKey = '@corkel/main-app:dashboard:seen-lists';

const version = AppVersion.current.toString();

/** Nothing that another version of the app stored, since its records may have other fields. */
export async function readSeenLists(userId: unknown): Promise<SeenList[]> {
  try {
    const text = await keyValueStore.getItem(storageKey);
    const seen: SeenLists = JSON.parse(text ?? '{}');
    return seen.version === version && seen.userId === userId ? seen.lists : [];
  } catch {
    return []; // damaged or out of reach: the lists come from the service, as they do the first time
  }
}

export async function storeSeenLists(userId: unknown, lists: SeenList[]): Promise<void> {
  const seen: SeenLists = { version, userId, lists };
  // When they cannot be written, the next start waits for the service.
  await keyValueStore.setItem(storageKey, JSON.stringify(seen)).catch(() => {});
}

export const forgetSeenLists = (): Promise<void> => keyValueStore.removeItem(storageKey);
