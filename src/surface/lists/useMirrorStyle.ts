import { useLocale } from '@/i18n/IntlProvider';

const mirrored = { transform: [{ scaleX: -1 }] };

/**
 * Returns a style that mirrors a view in right-to-left languages. Apply it to the whole board so that every list starts
 * on the right. Then apply it again to each card and title so that their text is readable.
 */
export const useMirrorStyle = () => (useLocale().rtl ? mirrored : undefined);
