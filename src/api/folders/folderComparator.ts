import { getDeviceLocale, languageTag } from '@/i18n/locales';
import type { Folder } from '@/records/Folder';

/** Ignores case, but not accents: "apple" equals "Apple", but "Elan" doesn't equal "Élan". */
const collator = new Intl.Collator(languageTag(getDeviceLocale()), { sensitivity: 'accent' });

export const folderComparator = (a: Folder, b: Folder): number => collator.compare(a.name, b.name);
