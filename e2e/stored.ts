import type { Page } from '@playwright/test';

/** The browser's stand-ins for a device's files, small values and secrets. */
type Place = 'files' | 'values' | 'secrets';

export const stateFile = 'persistStore/persist-root';

/** What the app keeps under a name. Texts of JSON come parsed. */
export async function stored(page: Page, place: Place, name: string): Promise<any> {
  const { [`${place}/${name}`]: text } = await allStored(page);
  try {
    return JSON.parse(text!);
  } catch {
    return text;
  }
}

/** Puts a text there, or nothing at all, as if an earlier run had left it so. */
export const store = (page: Page, place: Place, name: string, text?: string) =>
  page.evaluate(storeTexts, { [`${place}/${name}`]: text });

/** Everything that the app keeps, by place and name. */
export const allStored = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(storeTexts, {});

/** Runs in the page: changes the named texts and answers with all that are there then. */
export const storeTexts = (changes: Record<string, string | undefined>) =>
  new Promise<Record<string, string>>((resolve, reject) => {
    const opening = indexedDB.open('corkel');
    opening.onupgradeneeded = () => opening.result.createObjectStore('texts');
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const database = opening.result;
      const transaction = database.transaction('texts', 'readwrite');
      const entries = transaction.objectStore('texts');
      for (const [key, text] of Object.entries(changes)) {
        if (key.startsWith('secrets/')) {
          if (text === undefined) localStorage.removeItem(key);
          else localStorage.setItem(key, text);
        } else if (text === undefined) entries.delete(key);
        else entries.put(text, key);
      }
      const keys = entries.getAllKeys();
      const texts = entries.getAll();
      transaction.oncomplete = () => {
        database.close();
        resolve({
          ...localStorage,
          ...Object.fromEntries(keys.result.map((key, index) => [key, texts.result[index]])),
        });
      };
    };
  });
