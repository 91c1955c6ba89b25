import { useLocale } from '@/i18n/IntlProvider';

const mirrored = { transform: [{ scaleX: -1 }] };

/**
 * Where people read from the right, a board lies there as in a mirror, and each card and title once more: so every
 * list begins at the right, and its distances count from there.
 */
export const useMirrored = () => (useLocale().rtl ? mirrored : undefined);
