const weights: Record<string, TypefaceWeight> = { Medium: '500', SemiBold: '600', Bold: '700' };

type TypefaceWeight = '400' | '500' | '600' | '700';

/**
 * Returns the style for one of the app's own fonts. Each font has a single weight, which is part of its name. The style
 * also sets this weight, because the system uses another font for missing characters, such as Arabic or Japanese ones.
 */
export const getFontStyle = (fontFamily: string) => ({
  fontFamily,
  fontWeight: weights[fontFamily.split('-')[1] ?? ''] ?? ('400' as const),
});
