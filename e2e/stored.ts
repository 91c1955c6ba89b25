import type { Page } from '@playwright/test';

/** The browser app's substitutes for the storage of a device: its files, its key-value pairs and its secure store. */
type StorageArea = 'files' | 'values' | 'secrets';

export const stateFile = 'persistStore/persist-root';

/** Returns what the app has stored under a name, parsed if it is JSON. */
export async function stored(page: Page, area: StorageArea, name: string): Promise<any> {
  const { [`${area}/${name}`]: text } = await allStored(page);
  try {
    return JSON.parse(text!);
  } catch {
    return text;
  }
}

/** Stores a text as if an earlier run of the app had done so. Without a text, deletes the entry. */
export const store = (page: Page, area: StorageArea, name: string, text?: string) =>
  page.evaluate(storeTexts, { [`${area}/${name}`]: text });

/** Everything that the app has stored, by area and name. */
export const allStored = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(storeTexts, {});

/** Runs in the page. Changes the given texts, then returns all stored texts. */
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
