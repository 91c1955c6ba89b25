import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { isDevelopmentBuild } from '@/platform/getReachableUrl';
import { colorWithAlpha } from './colorStrings';
import { getUtilityStyle } from './getUtilityStyle';

export type ColorScheme = 'light' | 'dark';
export type TextDirection = 'ltr' | 'rtl';

/**
 * Determines which class variants apply, and which sides "start" and "end" refer to. If the colour scheme or window
 * size is undefined, variants that depend on it never apply.
 */
export type StylingEnvironment = {
  colorScheme?: ColorScheme;
  direction: TextDirection;
  windowSize?: 'sm' | 'lg';
  /** Whether the classes are for a window on top of a dark screen. Such windows have lighter backgrounds. */
  isRaised?: boolean;
};

/** Class strings, lists of them, or a falsy value from a condition such as `isOpen && 'pt-2'`. */
export type ClassList = string | false | null | undefined | readonly ClassList[];

export type ClassStyle = ViewStyle & TextStyle & ImageStyle;

type Styles = Record<string, unknown>;

const variants: Record<string, (environment: StylingEnvironment) => boolean> = {
  dark: ({ colorScheme }) => colorScheme === 'dark',
  rtl: ({ direction }) => direction === 'rtl',
  ltr: ({ direction }) => direction === 'ltr',
  sm: ({ windowSize }) => windowSize !== undefined,
  lg: ({ windowSize }) => windowSize === 'lg',
};

/** For each text direction, maps utilities such as "text-start" to the plain ones, such as "text-left". */
const naturalUtilities: Record<TextDirection, Record<string, string>> = {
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

const physicalSides: Record<TextDirection, Record<string, string>> = {
  ltr: { start: 'left', Start: 'Left', end: 'right', End: 'Right' },
  rtl: { start: 'right', Start: 'Right', end: 'left', End: 'Left' },
};

/** Lighter text colours for raised surfaces, on which the usual red and pink are too dark to read. */
const raisedUtilities: Record<string, string> = {
  'text-danger-100': 'text-scarlet-400',
  'text-corkel-pink': 'text-corkel-pink-400',
};
const getRaisedUtility = (utility: string) =>
  raisedUtilities[utility] ?? utility.replace('dark-ui', 'dark-raised');

function resolveUtility(utility: string, { direction, isRaised }: StylingEnvironment): Styles {
  const physical = naturalUtilities[direction][utility] ?? utility;
  const style = getUtilityStyle(isRaised ? getRaisedUtility(physical) : physical);
  if (style) {
    return Object.fromEntries(
      Object.entries(style).map(([property, value]) => [
        property.replace(/start|end/i, (side) => physicalSides[direction][side]!),
        value,
      ]),
    );
  }
  // Throw in development and tests so that typos get noticed. In production, ignore the unknown class.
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
    const style = resolveUtility(conditions.pop()!, environment);
    if (conditions.length === 0) plain.push(style);
    else if (conditions.every((variant) => variants[variant]?.(environment))) {
      conditional.push(style);
    }
  }

  // Classes with a variant, such as `dark:`, override plain classes regardless of their order.
  const { backgroundOpacity, ...style } = [...plain, ...conditional].reduce(mergeUtility, {});
  if (environment.direction === 'rtl') mirrorColumn(style);
  const { backgroundColor } = style;
  if (backgroundOpacity !== undefined && backgroundColor && backgroundColor !== 'transparent') {
    style.backgroundColor = colorWithAlpha(String(backgroundColor), Number(backgroundOpacity));
  }
  return style;
}

/**
 * Swaps left and right for right-to-left text, because React Native's "flex-start" always means the left side of a
 * column. In a row, `items-` classes align vertically and mustn't be swapped, so put them into the same string as
 * "flex-row". `self-` classes are always swapped, because the parent's direction isn't known here.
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

/**
 * Adds a utility's style, which overrides the previous ones. Different transforms are combined, because they share a
 * single style property.
 */
function mergeUtility(style: Styles, added: Styles): Styles {
  if (!style.transform || !added.transform) return { ...style, ...added };
  const [transform] = added.transform as [Transform];
  const others = (style.transform as Transform[]).filter(
    (other) => Object.keys(other)[0] !== Object.keys(transform)[0],
  );
  return { ...style, transform: [...others, transform] };
}

const joinClasses = (classes: readonly ClassList[]): string =>
  classes
    .map((entry) => (Array.isArray(entry) ? joinClasses(entry) : entry))
    .filter(Boolean)
    .join(' ');

export type ClassResolver = (...classes: ClassList[]) => ClassStyle;

const resolvers = new Map<string, ClassResolver>();

/**
 * Returns the function that resolves classes in this environment. Functions and styles are cached, so the same classes
 * always return the same style object.
 */
export function getClassResolver(environment: StylingEnvironment): ClassResolver {
  const { colorScheme, direction, windowSize, isRaised } = environment;
  const key = [colorScheme, direction, windowSize, isRaised].join();
  const cachedResolver = resolvers.get(key);
  if (cachedResolver) return cachedResolver;

  const styles = new Map<string, ClassStyle>();
  const resolver: ClassResolver = (...classes) => {
    const name = joinClasses(classes);
    const cachedStyle = styles.get(name);
    if (cachedStyle) return cachedStyle;
    // Register the style, because react-native-web converts all other styles to CSS at every render.
    const { style } = StyleSheet.create({ style: resolve(name, environment) });
    styles.set(name, style);
    return style;
  };
  resolvers.set(key, resolver);
  return resolver;
}
