import { translations } from './catalogs';
import { resolve } from './locales';
import { loadTimeWords } from './formatTimeUnits';
import { addTranslations } from './runtime';

const loaded = new Set(['en']);

export const isCatalogLoaded = (locale: string): boolean => loaded.has(resolve(locale));

/** Loads the texts of a locale. Never rejects: texts that can't be loaded are shown in English. */
export async function loadCatalog(locale: string): Promise<void> {
  const name = resolve(locale);
  if (loaded.has(name)) return;
  try {
    const [file] = await Promise.all([translations[name]?.(), loadTimeWords(name)]);
    if (file) addTranslations({ [name]: file.catalog });
  } catch {
    // In browsers, the texts are downloaded, which can fail. The app then stays in English.
  }
  loaded.add(name);
}
