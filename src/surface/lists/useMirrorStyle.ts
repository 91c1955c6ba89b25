import { useLocale } from '@/i18n/IntlProvider';

const mirrored = { transform: [{ scaleX: -1 }] };

/**
 * For right-to-left languages, the board is mirrored, and each card and title is mirrored back. This way, every list
 * starts on the right, and its scroll offset counts from there.
 */
export const useMirrorStyle = () => (useLocale().rtl ? mirrored : undefined);
