import { StyleSheet, type TextStyle } from 'react-native';
import { scaledTextSize } from '@/platform/device';
import { typeface } from '@/platform/typeface';

/** Family, size and line height in points, and the letter spacing where a text sets its own. */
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
  /** Text inputs centre their text by themselves, which a line height would disturb. */
  includeLineHeight?: boolean;
};

function lookup<Variant extends string>(rows: Record<Variant, ScaleRow>) {
  const entries = Object.entries<ScaleRow>(rows).map(([name, row]) => [name, textStyle(row)]);
  const styles: Record<Variant, TextStyle> = StyleSheet.create(Object.fromEntries(entries));

  return (variant: Variant, { includeLineHeight = true }: TextStyleOptions = {}): TextStyle => {
    // A name that is not on the scale leaves a text as the platform draws it.
    const style = styles[variant] ?? {};
    if (includeLineHeight) return style;
    const { lineHeight, ...rest } = style;
    return rest;
  };
}

function textStyle([fontFamily, size, height, letterSpacing]: ScaleRow): TextStyle {
  const [fontSize, lineHeight] = [size, height].map(scaledTextSize);
  const style: TextStyle = { ...typeface(fontFamily), fontSize, lineHeight };
  return letterSpacing === undefined ? style : { ...style, letterSpacing };
}

/** The style of a text on the kit's type scale. */
export const getTextStyle = lookup<TextVariant>(scale);

/** The welcome and sign-in screens have a scale of their own. */
export const getAuthTextStyle = lookup<AuthTextVariant>(authScale);

/** What a screen and a button in it leave free beside a title. */
const padding = 104;
/** So wide is a letter of the heavier faces, as a part of its size. */
const letterWidth = (word: string) => (/\p{Lu}{2}/u.test(word) ? 0.72 : 0.62);

// Japanese, Chinese, Korean and Thai lines may end behind any letter.
const lineEnds = /[\s/\u0E00-\u0E7F\u2E80-\u9FFF\uAC00-\uD7AF-]+/;

/** Longer texts keep their size, whatever address somebody has typed into them. */
const longestLabel = 24;

/** Smaller sizes for a title or label whose longest word no line of the window holds: it would be broken anywhere. */
export function unbroken(
  { fontSize = 0, lineHeight = 0, fontWeight }: TextStyle,
  text: unknown,
  { textScale, windowWidth }: { textScale: number; windowWidth: number },
): TextStyle | undefined {
  const designedSize = fontSize / scaledTextSize(1);
  if (designedSize < 17 || typeof text !== 'string') return undefined;
  if (fontWeight === '400' && text.length > longestLabel) return undefined;
  const widths = text.split(lineEnds).map((word) => word.length * letterWidth(word));
  const needed = Math.max(...widths) * designedSize * textScale;
  const share = Math.max((windowWidth - padding) / needed, 0.5);
  return share < 1 ? { fontSize: fontSize * share, lineHeight: lineHeight * share } : undefined;
}
