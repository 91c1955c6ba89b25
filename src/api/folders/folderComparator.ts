import { getDeviceLocale, languageTag } from '@/i18n/locales';
import type { Folder } from '@/records/Folder';

let collator: Intl.Collator | undefined;

/** By name, as the device's owner sorts: whatever the case, but "é" is not "e". */
export function folderComparator(a: Pick<Folder, 'name'>, b: Pick<Folder, 'name'>): number {
  collator ??= new Intl.Collator(languageTag(getDeviceLocale()), { sensitivity: 'accent' });
  return collator.compare(a.name, b.name);
}
