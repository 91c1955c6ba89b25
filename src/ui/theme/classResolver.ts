import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { isDevelopmentBuild } from '@/platform/reach';
import { colorWithAlpha } from './colorText';
import { utilityStyle } from './utilityStyle';

export type ColorScheme = 'light' | 'dark';
export type Direction = 'ltr' | 'rtl';

/** What decides about variants and logical sides; without a scheme or a window no variant of theirs holds. */
export type StylingEnvironment = {
  colorScheme?: ColorScheme;
  direction: Direction;
  windowSize?: 'sm' | 'lg';
  /** In a window over a dark screen, whose surfaces are lighter than the screen's. */
  isRaised?: boolean;
};

/** Class strings, lists of them, and what a condition leaves behind when it does not hold. */
export type ClassList = string | false | null | undefined | readonly ClassList[];

/** One style that views, texts and pictures all take. */
export type ClassStyle = ViewStyle & TextStyle & ImageStyle;

type Styles = Record<string, unknown>;

const variants: Record<string, (environment: StylingEnvironment) => boolean> = {
  dark: ({ colorScheme }) => colorScheme === 'dark',
  rtl: ({ direction }) => direction === 'rtl',
  ltr: ({ direction }) => direction === 'ltr',
  sm: ({ windowSize }) => windowSize !== undefined,
  lg: ({ windowSize }) => windowSize === 'lg',
};

/** Utilities that follow the reading order, as the physical ones of each direction. */
const naturalUtilities: Record<Direction, Record<string, string>> = {
  ltr: {
    'flex-row-natural': 'flex-row',
    'flip-natural': 'transform',
    'text-start': 'text-left',
    'text-end': 'text-right',
  },
  rtl: {
    'flex-row-natural': 'flex-row-reverse',
    'flip-natural': 'flip-x',
    'text-start': 'text-right',
    'text-end': 'text-left',
  },
};

const physicalSides: Record<Direction, Record<string, string>> = {
  ltr: { start: 'left', Start: 'Left', end: 'right', End: 'Right' },
  rtl: { start: 'right', Start: 'Right', end: 'left', End: 'Left' },
};

/** On a raised surface the one red and the one pink are too dark to be read. */
const raisedUtilities: Record<string, string> = {
  'text-danger-100': 'text-scarlet-400',
  'text-corkel-pink': 'text-corkel-pink-400',
};
const raised = (utility: string) =>
  raisedUtilities[utility] ?? utility.replace('dark-ui', 'dark-raised');

function styleOf(utility: string, { direction, isRaised }: StylingEnvironment): Styles {
  const physical = naturalUtilities[direction][utility] ?? utility;
  const style = utilityStyle(isRaised ? raised(physical) : physical);
  if (style) {
    return Object.fromEntries(
      Object.entries(style).map(([property, value]) => [
        property.replace(/start|end/i, (side) => physicalSides[direction][side]!),
        value,
      ]),
    );
  }
  // A class that vanishes is found at once; whoever uses the app gets the rest of the style instead.
  if (isDevelopmentBuild || process.env.NODE_ENV === 'test') {
    throw new Error(`Unknown class: ${utility}`);
  }
  return {};
}

function resolve(classes: string, environment: StylingEnvironment): ClassStyle {
  const plain: Styles[] = [];
  const conditional: Styles[] = [];
  for (const name of classes.split(/\s+/).filter(Boolean)) {
    const conditions = name.split(':');
    const style = styleOf(conditions.pop()!, environment);
    if (conditions.length === 0) plain.push(style);
    else if (conditions.every((variant) => variants[variant]?.(environment))) {
      conditional.push(style);
    }
  }

  // A variant wins over a plain class wherever it stands.
  const { backgroundOpacity, ...style } = [...plain, ...conditional].reduce(withUtility, {});
  if (environment.direction === 'rtl') mirrorColumn(style);
  const { backgroundColor } = style;
  if (backgroundOpacity !== undefined && backgroundColor && backgroundColor !== 'transparent') {
    style.backgroundColor = colorWithAlpha(String(backgroundColor), Number(backgroundOpacity));
  }
  return style;
}

/**
 * The toolkit counts the start and end of a column's line from the left in every language. So whoever aligns what
 * stands in a row says "flex-row" in the same string, and aligns all of it: what stands alone stands in a column.
 */
function mirrorColumn(style: Styles) {
  const mirrored: Styles = { 'flex-start': 'flex-end', 'flex-end': 'flex-start' };
  const isRow = String(style.flexDirection).startsWith('row');
  for (const property of isRow ? ['alignSelf'] : ['alignSelf', 'alignItems']) {
    const side = mirrored[String(style[property])];
    if (side) style[property] = side;
  }
}

type Transform = Record<string, unknown>;

/** Later properties replace earlier ones; turns, flips and shifts share one property and all stay. */
function withUtility(style: Styles, added: Styles): Styles {
  if (!style.transform || !added.transform) return { ...style, ...added };
  const [transform] = added.transform as [Transform];
  const others = (style.transform as Transform[]).filter(
    (other) => Object.keys(other)[0] !== Object.keys(transform)[0],
  );
  return { ...style, transform: [...others, transform] };
}

const joined = (classes: readonly ClassList[]): string =>
  classes
    .map((entry) => (Array.isArray(entry) ? joined(entry) : entry))
    .filter(Boolean)
    .join(' ');

export type ClassResolver = (...classes: ClassList[]) => ClassStyle;

const resolvers = new Map<string, ClassResolver>();

/** The resolver of an environment: always the same one, and it always gives the same style for the same classes. */
export function classResolver(environment: StylingEnvironment): ClassResolver {
  const { colorScheme, direction, windowSize, isRaised } = environment;
  const key = [colorScheme, direction, windowSize, isRaised].join();
  const knownResolver = resolvers.get(key);
  if (knownResolver) return knownResolver;

  const styles = new Map<string, ClassStyle>();
  const resolver: ClassResolver = (...classes) => {
    const name = joined(classes);
    const known = styles.get(name);
    if (known) return known;
    // A browser turns a registered style into CSS once, any other again at each drawing.
    const { style } = StyleSheet.create({ style: resolve(name, environment) });
    styles.set(name, style);
    return style;
  };
  resolvers.set(key, resolver);
  return resolver;
}
