const weights: Record<string, TypefaceWeight> = { Medium: '500', SemiBold: '600', Bold: '700' };

type TypefaceWeight = '400' | '500' | '600' | '700';

/**
 * Returns the style for a font. It includes the weight so that characters missing from the font, such as Arabic ones,
 * appear in the same weight in the system's font.
 */
export const getFontStyle = (fontFamily: string) => ({
  fontFamily,
  fontWeight: weights[fontFamily.split('-')[1] ?? ''] ?? ('400' as const),
});
