import type { Page } from '@playwright/test';

/** The browser's stand-ins for a device's files, small values and secrets. */
type Place = 'files' | 'values' | 'secrets';

export const stateFile = 'persistStore/persist-root';

/** What the app keeps under a name. Texts of JSON come parsed. */
export async function stored(page: Page, place: Place, name: string): Promise<any> {
  const text = await access(page, place, name);
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Puts a text there, or nothing at all, as if an earlier run had left it so. */
export const store = (page: Page, place: Place, name: string, text?: string) =>
  access(page, place, name, { text });

const access = (page: Page, place: Place, name: string, write?: { text?: string }): Promise<any> =>
  page.evaluate(
    ({ place, name, write }) =>
      new Promise((resolve, reject) => {
        const opening = indexedDB.open(`corkel-${place}`);
        opening.onupgradeneeded = () => opening.result.createObjectStore(place);
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const database = opening.result;
          const transaction = database.transaction(place, 'readwrite');
          const entries = transaction.objectStore(place);
          const work = !write
            ? entries.get(name)
            : write.text === undefined
              ? entries.delete(name)
              : entries.put(write.text, name);
          transaction.oncomplete = () => {
            database.close();
            resolve(work.result);
          };
        };
      }),
    { place, name, write },
  );
