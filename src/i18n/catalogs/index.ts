import type { MessageCatalog } from '../runtime';

/** Loads one language's texts. A supported locale without a row shows in English. */
export const translations: Record<string, () => Promise<{ catalog: MessageCatalog }>> = {
  _e: () => import('./_e'),
  en_GB: () => import('./en_GB'),
};
