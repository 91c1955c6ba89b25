import { useLocale } from '@/i18n/IntlProvider';

const mirrored = { transform: [{ scaleX: -1 }] };

/**
 * Returns the style that mirrors a view for right-to-left languages. The board is mirrored, and each card and title is
 * mirrored back. This way, every list starts on the right, and its scroll offset counts from there.
 */
export const useMirrorStyle = () => (useLocale().rtl ? mirrored : undefined);
