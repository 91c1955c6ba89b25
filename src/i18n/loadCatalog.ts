import { translations } from './catalogs';
import { resolve } from './locales';
import { loadTimeWords } from './relativeTimeFormat';
import { addTranslations } from './runtime';

const loaded = new Set(['en']);

export const isCatalogLoaded = (locale: string): boolean => loaded.has(resolve(locale));

/** Brings a locale's texts into memory. Never fails: whatever cannot be loaded shows in English. */
export async function loadCatalog(locale: string): Promise<void> {
  const name = resolve(locale);
  if (loaded.has(name)) return;
  try {
    const [file] = await Promise.all([translations[name]?.(), loadTimeWords(name)]);
    if (file) addTranslations({ [name]: file.catalog });
  } catch {
    // In the browser the file is a request of its own. English is better than no app.
  }
  loaded.add(name);
}
