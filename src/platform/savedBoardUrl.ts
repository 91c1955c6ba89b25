import { onAppStateChange } from './appState';
import { keyValueStore } from './keyValueStore';

const storageKey = '@corkel/main-app:way-back';

/** In milliseconds. After an hour, the user's school lesson is probably over, so don't reopen the board. */
const maxAge = 60 * 60_000;

/**
 * Saves the URL while the app is in the background so that the next launch can reopen the board if Android has killed
 * the app. Phones with little memory do this often, and any phone does it when a one-time camera permission expires.
 */
export const saveBoardUrlForRestart = (url: string): (() => void) =>
  onAppStateChange((state) => {
    const write =
      state === 'background'
        ? keyValueStore.setItem(storageKey, JSON.stringify([url, Date.now()]))
        : keyValueStore.removeItem(storageKey);
    write.catch(() => {});
  });

/** Returns the URL of the board that was open, and deletes it from storage so that the board is reopened only once. */
export async function restoreOpenBoardUrl(): Promise<string | null> {
  try {
    const [url, savedAt] = JSON.parse((await keyValueStore.getItem(storageKey)) ?? '[]');
    await keyValueStore.removeItem(storageKey);
    return Date.now() - savedAt < maxAge ? url : null;
  } catch {
    return null;
  }
}
