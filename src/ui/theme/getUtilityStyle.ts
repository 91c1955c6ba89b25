/*
 * Turns a utility class name into a React Native style object. A name is first looked up whole in
 * a table of fixed styles. Otherwise it is split at a hyphen into a prefix, which selects a
 * parser, and a token, which the parser's reader turns into a value. Readers and parsers signal
 * failure with undefined, which travels unchanged to the caller. For a leading hyphen, the rest of
 * the name is resolved in the same way and its values are negated. The tables are built once, when
 * the module loads.
 */
import { StyleSheet } from 'react-native';
import { clipped } from '@/platform/clipped';
import { scaledTextSize } from '@/platform/device';
import { palette, type PaletteColor } from './palette';

type Styles = Record<string, unknown>;
type Reader = (token: string) => unknown;

/**
 * These sizes are scaled once, while the module loads, whereas a class such as "leading-6" calls
 * scaledTextSize each time it is parsed.
 */
const textSize = (fontSize: number, lineHeight: number): Styles => ({
  fontSize: scaledTextSize(fontSize),
  lineHeight: scaledTextSize(lineHeight),
});

/**
 * Complete names are matched here before a prefix is tried, so "text-center" isn't read as a
 * colour by the `text` parser. The entries are returned without copying, so changing a result
 * would change the class for later lookups.
 */
const plainUtilities: Record<string, Styles> = {
  absolute: { position: 'absolute' },
  relative: { position: 'relative' },
  flex: { display: 'flex' },
  hidden: { display: 'none' },
  'flex-1': { flex: 1 },
  'flex-auto': { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  'flex-row': { flexDirection: 'row' },
  'flex-row-reverse': { flexDirection: 'row-reverse' },
  'flex-col': { flexDirection: 'column' },
  'flex-col-reverse': { flexDirection: 'column-reverse' },
  'flex-wrap': { flexWrap: 'wrap' },
  'flex-wrap-reverse': { flexWrap: 'wrap-reverse' },
  'flex-grow': { flexGrow: 1 },
  'flex-grow-0': { flexGrow: 0 },
  'flex-shrink': { flexShrink: 1 },
  'flex-shrink-0': { flexShrink: 0 },
  'overflow-hidden': { ...clipped },
  'aspect-square': { aspectRatio: 1 },
  square: { aspectRatio: 1 },
  shadow: { boxShadow: '0 8px 16px rgba(0, 0, 0, 0.16)' }, // for all cards on top of a screen
  'border-solid': { borderStyle: 'solid' },
  'border-dashed': { borderStyle: 'dashed' },
  underline: { textDecorationLine: 'underline' },
  'text-left': { textAlign: 'left' },
  'text-center': { textAlign: 'center' },
  'text-right': { textAlign: 'right' },
  'text-xs': textSize(12, 16),
  'text-sm': textSize(14, 20),
  'text-base': textSize(16, 24),
  'text-lg': textSize(18, 28),
  'text-xl': textSize(20, 28),
  'text-2xl': textSize(24, 32),
  'text-3xl': textSize(30, 36),
  'text-4xl': textSize(36, 40),
  'font-normal': { fontWeight: '400' },
  transform: {}, // has no effect by itself: another class contains the transform
  'flip-x': { transform: [{ scaleX: -1 }] },
};

/**
 * Keys are what follows the prefix in a class name, and values are parts of property names: "mx"
 * sets marginLeft and marginRight.
 */
const sides = {
  '': ['Top', 'Right', 'Bottom', 'Left'],
  x: ['Left', 'Right'],
  y: ['Top', 'Bottom'],
  t: ['Top'],
  r: ['Right'],
  b: ['Bottom'],
  l: ['Left'],
  s: ['Start'],
  e: ['End'],
};

const corners = {
  '': ['TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'],
  t: ['TopLeft', 'TopRight'],
  r: ['TopRight', 'BottomRight'],
  b: ['BottomLeft', 'BottomRight'],
  l: ['TopLeft', 'BottomLeft'],
  s: ['TopStart', 'BottomStart'],
  e: ['TopEnd', 'BottomEnd'],
  tl: ['TopLeft'],
  tr: ['TopRight'],
  bl: ['BottomLeft'],
  br: ['BottomRight'],
  bs: ['BottomStart'],
  be: ['BottomEnd'],
};

const alignments: Record<string, string> = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  stretch: 'stretch',
  baseline: 'baseline',
  auto: 'auto',
  between: 'space-between',
  around: 'space-around',
  evenly: 'space-evenly',
};

/**
 * The empty key serves plain "rounded", whose token is empty, and gives 4.
 */
const radii: Record<string, number> = {
  none: 0,
  sm: 2,
  '': 4,
  md: 6,
  lg: 8,
  xl: 12,
  '2xl': 16,
  '2.5xl': 20,
  '3xl': 24,
  full: 9999,
};

const lengths: Record<string, string | number> = {
  full: '100%',
  auto: 'auto',
  px: 1,
  '2xl': 672, // the width of a column of text, for `max-w-2xl`
  hairline: StyleSheet.hairlineWidth,
  // Half a point, but at least one pixel, because a line thinner than a pixel can disappear.
  subpixel: Math.max(StyleSheet.hairlineWidth, 0.5),
};

const readBrackets = (token: string) => /^\[(.+)\]$/.exec(token)?.[1];

/**
 * "[-3.5px]" gives -3.5. "[0px]" gives 0, because `points` is still the non-empty string "0" when
 * it is tested. Without a match, `points` is undefined and is returned as such.
 */
const readPoints: Reader = (token) => {
  const [, points] = /^\[(-?[\d.]+)px\]$/.exec(token) ?? [];
  return points && Number(points);
};
/**
 * Named lengths come first, then multiples of 4, fractions and exact points: "2.5" gives 10, "3/4"
 * gives "75%" and "[12px]" gives 12.
 */
const readLength: Reader = (token) => {
  if (token in lengths) return lengths[token];
  if (/^[\d.]+$/.test(token)) return Number(token) * 4;
  const [, part, whole] = /^(\d+)\/(\d+)$/.exec(token) ?? [];
  return part ? `${(100 * Number(part)) / Number(whole)}%` : readPoints(token);
};
/**
 * "leading-6" gives 24 before scaling. "full" and "1/2" are read as strings and so are rejected.
 */
const readLineHeight: Reader = (token) => {
  const height = readLength(token);
  return typeof height === 'number' ? scaledTextSize(height) : undefined;
};

/**
 * The pattern keeps an empty token from becoming 0, which is what Number('') returns.
 */
const readNumber: Reader = (token) => (/^\d+$/.test(token) ? Number(token) : undefined);
/**
 * An empty token means plain "border", one point wide. Whole numbers are tried before lengths so
 * that "border-2" is 2 points wide and not 8.
 */
const readBorderWidth: Reader = (token) => (token ? (readNumber(token) ?? readLength(token)) : 1);
const readRadius: Reader = (token) => radii[token] ?? readPoints(token);
const readAngle: Reader = (token) => (/^\d+$/.test(token) ? `${token}deg` : readBrackets(token));
const readAlignment: Reader = (token) => alignments[token];
/**
 * "50" is a percentage and gives 0.5, but "[0.35]" is used as it is. Text that isn't a number
 * becomes NaN and then undefined.
 */
const readFraction: Reader = (token) => {
  const fraction = Number(readBrackets(token) ?? Number(token) / 100);
  return Number.isNaN(fraction) ? undefined : fraction;
};
/**
 * A hex colour such as "[#123456]" passes through. An unknown name gives undefined, which `set`
 * treats as an invalid class.
 */
const readColor: Reader = (token) => {
  const name = readBrackets(token) ?? token;
  return name.startsWith('#') ? name : palette[name as PaletteColor];
};

/** Converts the value in a class name, such as "4" in "px-4", to a style. Returns undefined if the value is invalid. */
type StyleParser = (token: string) => Styles | undefined;

/**
 * Comparing with undefined keeps 0 valid: "p-0" sets the four paddings to 0.
 */
const set =
  (properties: string[], read: Reader): StyleParser =>
  (token) => {
    const value = read(token);
    if (value === undefined) return undefined;
    return Object.fromEntries(properties.map((property) => [property, value]));
  };

/**
 * React Native takes transforms as a list, so even a single one is wrapped in an array:
 * "rotate-45" gives [{ rotate: '45deg' }].
 */
const transformBy =
  (property: string, read: Reader): StyleParser =>
  (token) => {
    const value = read(token);
    return value === undefined ? undefined : { transform: [{ [property]: value }] };
  };

/** Creates a parser for each side and group of sides. For margins, these are "m", "mx", "mt", "ms" and so on. */
const createSideParsers = (
  groups: Record<string, string[]>,
  prefix: string,
  property: (side: string) => string,
  read: Reader,
): Record<string, StyleParser> =>
  Object.fromEntries(
    Object.entries(groups).map(([suffix, group]) => [
      suffix ? prefix + suffix : prefix.replace('-', ''),
      set(group.map(property), read),
    ]),
  );

/**
 * Both border tables are built from `sides` with the same prefix, so they have the same keys. The
 * non-null assertions in `borders` rely on this.
 */
const borderWidths = createSideParsers(
  sides,
  'border-',
  (side) => `border${side}Width`,
  readBorderWidth,
);
const borderColors = createSideParsers(sides, 'border-', (side) => `border${side}Color`, readColor);

/**
 * Widths and colours share their prefixes. A token that isn't a width, such as "grape" in
 * "border-t-grape", gives undefined and is then read as a colour.
 */
const borders = Object.fromEntries(
  Object.keys(borderWidths).map((prefix): [string, StyleParser] => [
    prefix,
    (token) => borderWidths[prefix]!(token) ?? borderColors[prefix]!(token),
  ]),
);

/**
 * Margins, paddings, border widths and radii are always set for each side separately. In React Native, a single side
 * overrides the shorthand regardless of their order, but here the later class must win.
 */
const parsers: Record<string, StyleParser> = {
  ...createSideParsers(sides, 'm', (side) => `margin${side}`, readLength),
  ...createSideParsers(sides, 'p', (side) => `padding${side}`, readLength),
  ...createSideParsers(corners, 'rounded-', (corner) => `border${corner}Radius`, readRadius),
  ...borders,
  gap: set(['rowGap', 'columnGap'], readLength),
  'gap-x': set(['columnGap'], readLength),
  'gap-y': set(['rowGap'], readLength),
  w: set(['width'], readLength),
  h: set(['height'], readLength),
  'min-w': set(['minWidth'], readLength),
  'min-h': set(['minHeight'], readLength),
  'max-w': set(['maxWidth'], readLength),
  'max-h': set(['maxHeight'], readLength),
  inset: set(['top', 'right', 'bottom', 'left'], readLength),
  'inset-x': set(['left', 'right'], readLength),
  'inset-y': set(['top', 'bottom'], readLength),
  top: set(['top'], readLength),
  right: set(['right'], readLength),
  bottom: set(['bottom'], readLength),
  left: set(['left'], readLength),
  start: set(['start'], readLength),
  end: set(['end'], readLength),
  z: set(['zIndex'], readNumber),
  items: set(['alignItems'], readAlignment),
  self: set(['alignSelf'], readAlignment),
  content: set(['alignContent'], readAlignment),
  justify: set(['justifyContent'], readAlignment),
  opacity: set(['opacity'], readFraction),
  bg: set(['backgroundColor'], readColor),
  'bg-opacity': set(['backgroundOpacity'], readFraction),
  text: set(['color'], readColor),
  leading: set(['lineHeight'], readLineHeight),
  rotate: transformBy('rotate', readAngle),
  'rotate-z': transformBy('rotateZ', readAngle),
  'scale-x': transformBy('scaleX', readFraction),
  'scale-y': transformBy('scaleY', readFraction),
  'skew-x': transformBy('skewX', readAngle),
  'skew-y': transformBy('skewY', readAngle),
  'translate-x': transformBy('translateX', readLength),
  'translate-y': transformBy('translateY', readLength),
};

/**
 * Tries the longest prefix first and drops one hyphenated part at a time. "gap-x-4" must match
 * `gap-x` with "4" before `gap` could get "x-4". For "bg-light-ui-100" the prefix shrinks to "bg"
 * and the token is "light-ui-100". The first parser found decides, even if it returns undefined.
 */
function parseUtility(utility: string): Styles | undefined {
  // Searching from `end - 1` skips the hyphen just tried, and -1 ends the loop when none is left.
  for (let end = utility.length; end > 0; end = utility.lastIndexOf('-', end - 1)) {
    const parser = parsers[utility.slice(0, end)];
    if (parser) return parser(utility.slice(end + 1));
  }
}

/**
 * Lists and objects are walked to their leaves, so a transform is negated in place:
 * "-translate-x-1/2" turns "50%" into "-50%". The array check must precede the object branch,
 * which would turn a list into an object with index keys.
 */
function negate(value: unknown): unknown {
  if (typeof value === 'number') return -value;
  if (typeof value === 'string') return `-${value}`;
  if (Array.isArray(value)) return value.map(negate);
  return Object.fromEntries(
    Object.entries(value as Styles).map(([name, part]) => [name, negate(part)]),
  );
}

/**
 * Returns the style of a utility class such as "px-4" or "-top-1", or undefined if there is no such class. The style's
 * property names may contain "start" or "end", which the caller must replace with "left" or "right".
 */
export function getUtilityStyle(utility: string): Styles | undefined {
  if (!utility.startsWith('-')) return plainUtilities[utility] ?? parseUtility(utility);
  const style = getUtilityStyle(utility.slice(1));
  // An unknown class must stop here, because negating undefined would make Object.entries throw.
  return style && (negate(style) as Styles);
}
