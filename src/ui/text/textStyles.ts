import { StyleSheet, type TextStyle } from 'react-native';
import { scaledTextSize } from '@/platform/device';
import { getFontStyle } from '@/platform/getFontStyle';

/** Font size and line height are in points. */
type ScaleRow = [fontFamily: string, size: number, lineHeight: number, letterSpacing?: number];

const scale = {
  'title-1': ['Inter-SemiBold', 32, 48, -0.02],
  'heading-1-lg': ['Inter-Bold', 48, 64, -0.02],
  'heading-1': ['Inter-SemiBold', 34, 43, -0.71],
  'heading-2': ['Inter-SemiBold', 24, 34, -0.41],
  'heading-3': ['Inter-SemiBold', 20, 26, -0.01],
  'heading-3-regular': ['Inter-Regular', 20, 28, -0.013],
  'heading-4': ['Inter-SemiBold', 17, 24, -0.01],
  'body-lg': ['Inter-Regular', 20, 28, -0.01],
  'body-copy': ['Inter-Regular', 17, 24, -0.22],
  'body-bold': ['Inter-SemiBold', 17, 24, 0.08],
  'body-sm': ['Inter-Regular', 14, 20],
  'body-sm-bold': ['Inter-SemiBold', 14, 20],
  'body-12-16': ['Inter-Regular', 12, 16],
  'body-xs': ['Inter-Regular', 12, 17],
  'body-xs-bold': ['Inter-SemiBold', 12, 17],
  'body-tiny': ['Inter-Regular', 10, 14],
  'body-tiny-bold': ['Inter-Bold', 10, 14],
  code: ['RobotoMono-Regular', 16, 26],
  'code-sm': ['RobotoMono-Regular', 14, 22],
  'quote-italic-xl': ['Lora-Italic', 24, 40],
  'quote-lg': ['Lora-Regular', 18, 32],
  'quote-italic-lg': ['Lora-Italic', 18, 32],
  quote: ['Lora-Regular', 16, 26],
  'quote-italic': ['Lora-Italic', 17, 26],
  'quote-italic-sm': ['Lora-Italic', 14, 20],
} satisfies Record<string, ScaleRow>;

const authScale = {
  heading: ['Inter-SemiBold', 34, 40, -0.02],
  body: ['Inter-Regular', 17, 24, -0.02],
} satisfies Record<string, ScaleRow>;

export type TextVariant = keyof typeof scale;
export const textVariants = Object.keys(scale) as TextVariant[];
export type AuthTextVariant = keyof typeof authScale;

type TextStyleOptions = {
  /** Set this to false for text inputs: they centre their text themselves, and a line height would shift it. */
  includeLineHeight?: boolean;
};

function createStyleGetter<Variant extends string>(rows: Record<Variant, ScaleRow>) {
  const entries = Object.entries<ScaleRow>(rows).map(([name, row]) => [name, createTextStyle(row)]);
  const styles: Record<Variant, TextStyle> = StyleSheet.create(Object.fromEntries(entries));

  return (variant: Variant, { includeLineHeight = true }: TextStyleOptions = {}): TextStyle => {
    // An unknown variant gets the platform's default style.
    const style = styles[variant] ?? {};
    if (includeLineHeight) return style;
    const { lineHeight, ...rest } = style;
    return rest;
  };
}

function createTextStyle([fontFamily, size, height, letterSpacing]: ScaleRow): TextStyle {
  const [fontSize, lineHeight] = [size, height].map(scaledTextSize);
  const style: TextStyle = { ...getFontStyle(fontFamily), fontSize, lineHeight };
  return letterSpacing === undefined ? style : { ...style, letterSpacing };
}

export const getTextStyle = createStyleGetter<TextVariant>(scale);

/** Like `getTextStyle`, for the variants of the welcome and sign-in screens. */
export const getAuthTextStyle = createStyleGetter<AuthTextVariant>(authScale);

/** The horizontal padding of a screen plus that of a button inside it, in points. */
const padding = 104;
/** The estimated width of a character in a bold font, relative to the font size. Words in capitals are wider. */
const estimateCharacterWidth = (word: string) => (/\p{Lu}{2}/u.test(word) ? 0.72 : 0.62);

// Japanese, Chinese, Korean and Thai text can also wrap where there is no space.
const lineBreakPattern = /[\s/\u0E00-\u0E7F\u2E80-\u9FFF\uAC00-\uD7AF-]+/;

/**
 * The maximum length of a label in regular weight, in characters. Longer text counts as a paragraph, which keeps its
 * font size even if it contains a long web address.
 */
const maxLabelLength = 24;

/** Returns a smaller font size for a title or label whose longest word wouldn't fit on one line. */
export function getFittingStyle(
  { fontSize = 0, lineHeight = 0, fontWeight }: TextStyle,
  text: unknown,
  { textScale, windowWidth }: { textScale: number; windowWidth: number },
): TextStyle | undefined {
  const designedSize = fontSize / scaledTextSize(1);
  if (designedSize < 17 || typeof text !== 'string') return undefined;
  if (fontWeight === '400' && text.length > maxLabelLength) return undefined;
  const widths = text
    .split(lineBreakPattern)
    .map((word) => word.length * estimateCharacterWidth(word));
  const neededWidth = Math.max(...widths) * designedSize * textScale;
  const factor = Math.max((windowWidth - padding) / neededWidth, 0.5);
  return factor < 1 ? { fontSize: fontSize * factor, lineHeight: lineHeight * factor } : undefined;
}
