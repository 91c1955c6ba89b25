import type { Page } from '@playwright/test';

/** The browser's stand-ins for a device's files, small values and secrets. */
type Place = 'files' | 'values' | 'secrets';

export const stateFile = 'persistStore/persist-root';

/** What the app keeps under a name. Texts of JSON come parsed. */
export async function stored(page: Page, place: Place, name: string): Promise<any> {
  const text: any = await access(page, place, name);
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Puts a text there, or nothing at all, as if an earlier run had left it so. */
export const store = (page: Page, place: Place, name: string, text?: string) =>
  access(page, place, name, { text });

const access = (page: Page, place: Place, name: string, write?: { text?: string }) =>
  place === 'values'
    ? accessDatabase(page, name, write)
    : page.evaluate(
        ({ key, write }) => {
          if (!write) return localStorage.getItem(key) ?? undefined;
          if (write.text === undefined) localStorage.removeItem(key);
          else localStorage.setItem(key, write.text);
        },
        { key: `corkel-${place}/${name}`, write },
      );

const accessDatabase = (page: Page, name: string, write?: { text?: string }): Promise<any> =>
  page.evaluate(
    ({ name, write }) =>
      new Promise((resolve, reject) => {
        const opening = indexedDB.open('corkel-values');
        opening.onupgradeneeded = () => opening.result.createObjectStore('values');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const database = opening.result;
          const transaction = database.transaction('values', 'readwrite');
          const entries = transaction.objectStore('values');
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
    { name, write },
  );
