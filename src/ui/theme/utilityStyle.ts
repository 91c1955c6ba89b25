/*
 * Resolves a single utility class to the React Native properties it sets. Fixed classes come
 * straight from a table, and the others are divided into a known prefix and a token. The prefix
 * picks a family, which passes the token to a reader and puts the value under one or more property
 * names. Undefined means "not understood" at each of these steps, and zero is an ordinary value.
 * Negative classes are resolved without their hyphen and negated afterwards, so the families
 * needn't know about them.
 */
import { StyleSheet } from 'react-native';
import { clipped } from '@/platform/clipped';
import { scaledTextSize } from '@/platform/device';
import { palette, type PaletteColor } from './palette';

type Styles = Record<string, unknown>;
type Read = (token: string) => unknown;

/**
 * Runs while the table below is being built, so the scaled sizes are fixed from then on.
 */
const textSize = (fontSize: number, lineHeight: number): Styles => ({
  fontSize: scaledTextSize(fontSize),
  lineHeight: scaledTextSize(lineHeight),
});

/**
 * This table takes precedence over the families: "border-dashed" and "text-sm" would otherwise
 * reach the `border` and `text` families, which can't read them. Callers receive the entries
 * themselves and must not modify them.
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
  shadow: { boxShadow: '0 8px 16px rgba(0, 0, 0, 0.16)' }, // of all cards that lie over a screen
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
  transform: {}, // announces a transform; the utility beside it says which
  'flip-x': { transform: [{ scaleX: -1 }] },
};

/**
 * The empty key stands for a prefix without letters, so "p-2" sets four paddings and "pt-2" sets
 * paddingTop alone.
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

/**
 * Each name is placed between "border" and "Radius": "rounded-tl" sets borderTopLeftRadius.
 */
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

/**
 * Shared by `items`, `self`, `content` and `justify`. "justify-between" gives justifyContent:
 * 'space-between'.
 */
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
 * Plain "rounded" leaves an empty token and so finds the empty key, a radius of 4.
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

/**
 * These names are looked up before a token is read as a number or a fraction. Numbers here are
 * final and aren't multiplied by 4.
 */
const lengths: Record<string, string | number> = {
  full: '100%',
  auto: 'auto',
  px: 1,
  '2xl': 672, // the one width with a name, for columns of text
  hairline: StyleSheet.hairlineWidth,
  // On a screen of low density half a point is drawn in some places and lost in others.
  subpixel: Math.max(StyleSheet.hairlineWidth, 0.5),
};

const inBrackets = (token: string) => /^\[(.+)\]$/.exec(token)?.[1];

/**
 * Accepts a sign and decimals, as in "[-1.5px]". A zero survives the `&&` because the matched text
 * "0" is a non-empty string.
 */
const readPoints: Read = (token) => {
  const [, points] = /^\[(-?[\d.]+)px\]$/.exec(token) ?? [];
  return points && Number(points);
};
/**
 * The spacing unit is 4 points, so "3" gives 12 and "0.5" gives 2. The patterns don't accept a
 * sign; negative spacing comes from a hyphen before the class or from "[-3px]".
 */
const readLength: Read = (token) => {
  if (token in lengths) return lengths[token];
  if (/^[\d.]+$/.test(token)) return Number(token) * 4;
  const [, part, whole] = /^(\d+)\/(\d+)$/.exec(token) ?? [];
  // "1/4" gives 100 × 1 / 4, or "25%". A token that isn't a fraeither goes on to the bracket form,
  // the last one tried.
  return part ? `${(100 * Number(part)) / Number(whole)}%` : readPoints(token);
};
/**
 * Only numbers can be scaled, so "auto" and percentages are refused. "leading-5" passes 20 to
 * scaledTextSize.
 */
const readLineHeight: Read = (token) => {
  const height = readLength(token);
  return typeof height === 'number' ? scaledTextSize(height) : undefined;
};

const readNumber: Read = (token) => (/^\d+$/.test(token) ? Number(token) : undefined);
/**
 * Border widths are in points, not in units of 4: "border-4" gives 4. Names such as "hairline"
 * fall through to readLength.
 */
const readBorderWidth: Read = (token) => (token ? (readNumber(token) ?? readLength(token)) : 1);
const readRadius: Read = (token) => radii[token] ?? readPoints(token);
/**
 * Bare digits are degrees, so "90" gives "90deg". Other units need brackets: "[0.5rad]" gives
 * "0.5rad" unchanged.
 */
const readAngle: Read = (token) => (/^\d+$/.test(token) ? `${token}deg` : inBrackets(token));
const readAlignment: Read = (token) => alignments[token];
/**
 * "scale-x-75" gives 0.75, while "[1.25]" isn't divided by 100. NaN is turned into undefined so
 * that it can't end up in a style.
 */
const readShare: Read = (token) => {
  const share = Number(inBrackets(token) ?? Number(token) / 100);
  return Number.isNaN(share) ? undefined : share;
};
/**
 * The brackets are removed before the test for "#", so "[#0a0b0c]" and a palette name such as
 * "grape-100" take the same path.
 */
const readColor: Read = (token) => {
  const name = inBrackets(token) ?? token;
  return name.startsWith('#') ? name : palette[name as PaletteColor];
};

/** Reads what follows a prefix, and gives nothing when it cannot. */
type Family = (token: string) => Styles | undefined;

/**
 * The same value goes to all the properties: "inset-x-2" gives left: 8 and right: 8. Testing for
 * undefined instead of falsiness lets "z-0" through.
 */
const set =
  (properties: string[], read: Read): Family =>
  (token) => {
    const value = read(token);
    if (value === undefined) return undefined;
    return Object.fromEntries(properties.map((property) => [property, value]));
  };

/**
 * "translate-y-1" gives a list with one entry, { translateY: 4 }, the form in which React Native
 * expects transforms.
 */
const turn =
  (property: string, read: Read): Family =>
  (token) => {
    const value = read(token);
    return value === undefined ? undefined : { transform: [{ [property]: value }] };
  };

/** One family for each group of sides: m, mx, mt, ms or border, border-x, border-t, border-s. */
const around = (
  groups: Record<string, string[]>,
  prefix: string,
  property: (side: string) => string,
  read: Read,
): Record<string, Family> =>
  Object.fromEntries(
    Object.entries(groups).map(([letters, group]) => [
      letters ? prefix + letters : prefix.replace('-', ''),
      set(group.map(property), read),
    ]),
  );

/**
 * The hyphen in the prefix stays before letters, as in "border-x", and is removed for plain
 * "border". Prefixes without one, such as "m", are unaffected.
 */
const borderWidths = around(sides, 'border-', (side) => `border${side}Width`, readBorderWidth);
const borderColors = around(sides, 'border-', (side) => `border${side}Color`, readColor);

/**
 * Merges the two tables, whose keys are equal, because spreading both into `families` would let
 * one replace the other. "border-b-2" is read as a width; "border-b-grape" fails as a width and
 * then succeeds as a colour.
 */
const borders = Object.fromEntries(
  Object.keys(borderWidths).map((prefix): [string, Family] => [
    prefix,
    (token) => borderWidths[prefix]!(token) ?? borderColors[prefix]!(token),
  ]),
);

/**
 * Margins, paddings, border widths and radii are always written side by side: the toolkit lets a single side
 * win over the shorthand whatever their order, and here the later class has to win.
 */
const families: Record<string, Family> = {
  ...around(sides, 'm', (side) => `margin${side}`, readLength),
  ...around(sides, 'p', (side) => `padding${side}`, readLength),
  ...around(corners, 'rounded-', (corner) => `border${corner}Radius`, readRadius),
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
  opacity: set(['opacity'], readShare),
  bg: set(['backgroundColor'], readColor),
  'bg-opacity': set(['backgroundOpacity'], readShare),
  text: set(['color'], readColor),
  leading: set(['lineHeight'], readLineHeight),
  rotate: turn('rotate', readAngle),
  'rotate-z': turn('rotateZ', readAngle),
  'scale-x': turn('scaleX', readShare),
  'scale-y': turn('scaleY', readShare),
  'skew-x': turn('skewX', readAngle),
  'skew-y': turn('skewY', readAngle),
  'translate-x': turn('translateX', readLength),
  'translate-y': turn('translateY', readLength),
};

/**
 * Cuts the name at its last hyphen, then at earlier ones, until a prefix is known. "bg-opacity-50"
 * therefore reaches `bg-opacity` and not `bg`. A name that is itself a prefix, such as "border",
 * matches at once with an empty token. There is no return to a shorter prefix if the family can't
 * read the token.
 */
function familyStyle(utility: string): Styles | undefined {
  for (let end = utility.length; end > 0; end = utility.lastIndexOf('-', end - 1)) {
    const family = families[utility.slice(0, end)];
    if (family) return family(utility.slice(end + 1));
  }
}

/**
 * Works on nested values too: "-rotate-45" resolves to a list holding { rotate: '45deg' } and
 * becomes { rotate: '-45deg' }. Lists are handled before objects so that they remain lists.
 */
function negative(value: unknown): unknown {
  if (typeof value === 'number') return -value;
  if (typeof value === 'string') return `-${value}`;
  if (Array.isArray(value)) return value.map(negative);
  return Object.fromEntries(
    Object.entries(value as Styles).map(([name, part]) => [name, negative(part)]),
  );
}

/**
 * The style of one utility, as "px-4" or "-top-1", or nothing when there is no such utility.
 * Logical sides are still called Start and End in it.
 */
export function utilityStyle(utility: string): Styles | undefined {
  if (!utility.startsWith('-')) return plainUtilities[utility] ?? familyStyle(utility);
  const style = utilityStyle(utility.slice(1));
  // Without this guard an unknown class would reach Object.entries as undefined and throw.
  return style && (negative(style) as Styles);
}
