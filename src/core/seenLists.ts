import { keyValueStore } from '@/platform/keyValueStore';
import { AppVersion } from './AppVersion';

/** A response for the dashboard, stored so that the next launch can show it before the service responds. */
export type SeenList = { queryKey: readonly unknown[]; data: unknown };

type SeenLists = { version: string; userId: unknown; lists: SeenList[] };

const storageKey = '@corkel/main-app:dashboard:seen-lists';

const version = AppVersion.current.toString();

/**
 * Returns the user's stored lists. Ignores lists from another version of the app, because their records may have
 * different fields.
 */
export async function readSeenLists(userId: unknown): Promise<SeenList[]> {
  try {
    const text = await keyValueStore.getItem(storageKey);
    const seen: SeenLists = JSON.parse(text ?? '{}');
    return seen.version === version && seen.userId === userId ? seen.lists : [];
  } catch {
    return []; // the stored lists are damaged, so wait for the service
  }
}

export async function storeSeenLists(userId: unknown, lists: SeenList[]): Promise<void> {
  const seen: SeenLists = { version, userId, lists };
  // If this fails, the next launch has to wait until the service returns the lists.
  await keyValueStore.setItem(storageKey, JSON.stringify(seen)).catch(() => {});
}

export const clearSeenLists = (): Promise<void> => keyValueStore.removeItem(storageKey);
