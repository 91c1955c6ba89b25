import { getDeviceLocale, languageTag } from '@/i18n/locales';
import type { Folder } from '@/records/Folder';

/** "apple" and "Apple" are the same name, "Elan" and "Élan" are not. */
const collator = new Intl.Collator(languageTag(getDeviceLocale()), { sensitivity: 'accent' });

/** The order of the user's folders: by name, as the device's language has it. */
export const folderComparator = (a: Folder, b: Folder): number => collator.compare(a.name, b.name);
