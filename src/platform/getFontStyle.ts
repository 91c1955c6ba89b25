const weights: Record<string, TypefaceWeight> = { Medium: '500', SemiBold: '600', Bold: '700' };

type TypefaceWeight = '400' | '500' | '600' | '700';

/**
 * Also sets the weight so that characters missing from the font, such as Arabic ones, have the same weight in the
 * system's font.
 */
export const getFontStyle = (fontFamily: string) => ({
  fontFamily,
  fontWeight: weights[fontFamily.split('-')[1] ?? ''] ?? ('400' as const),
});
