const weights: Record<string, TypefaceWeight> = { Medium: '500', SemiBold: '600', Bold: '700' };

type TypefaceWeight = '400' | '500' | '600' | '700';

/**
 * One of the app's own fonts, by family. Each has a single weight, which its name ends with. It is said all the same:
 * the letters that the font lacks, as Arabic and Japanese ones, come from another font, and that has to know.
 */
export const typeface = (fontFamily: string) => ({
  fontFamily,
  fontWeight: weights[fontFamily.split('-')[1] ?? ''] ?? ('400' as const),
});
