/*
 * Checks how class strings become React Native styles in a given environment. Each table row goes
 * through the resolver for its environment, and the whole resulting style is compared, so an
 * unexpected extra property fails too. A second table makes sure that misspelt classes throw
 * instead of being ignored.
 */
import { getClassResolver, type ClassList, type StylingEnvironment } from './classResolver';
import { getColor } from './palette';

/**
 * Without a `windowSize`, neither `sm:` nor `lg:` classes apply. `as const` keeps the literal
 * types that `StylingEnvironment` asks for.
 */
const light = { colorScheme: 'light', direction: 'ltr' } as const;
const dark = { ...light, colorScheme: 'dark' } as const;
const rightToLeft = { ...light, direction: 'rtl' } as const;

// Each row holds the test name, environment, classes and expected style. Plain classes are merged
// in order, then those with a matching variant. With 'lg:mb-18 sm:mb-1.5 mb-0' in a wide window,
// both variants match, the later one wins with 1.5 steps of 4 points, and `mb-0` loses although it
// comes last. In the transforms row, `-rotate-[10deg]` removes `rotate-0` and is appended, so it
// ends up after `skewX`.
it.each<[string, StylingEnvironment, ClassList, object]>([
  [
    'a variant overrides a plain class, even a later one',
    dark,
    'dark:bg-dark-ui-200 bg-light-ui',
    { backgroundColor: '#1D1B20' },
  ],
  [
    'in dark mode, a window is lighter than the screen below it',
    { colorScheme: 'dark', direction: 'ltr', isRaised: true },
    'dark:bg-dark-ui text-danger-100',
    { backgroundColor: getColor('dark-raised'), color: getColor('scarlet-400') },
  ],
  [
    'a dark variant has no effect in light mode',
    light,
    'dark:bg-dark-ui bg-light-ui',
    { backgroundColor: '#FFFFFF' },
  ],
  [
    'lists can be nested and contain false or null',
    dark,
    ['z-10', false, null, ['  bg-light-ui', 'dark:bg-dark-ui ']],
    { zIndex: 10, backgroundColor: '#000000' },
  ],
  ['a later class overrides a more specific one', light, 'pt-1 px-4 p-2 pl-0', padding(8, 8, 8, 0)],
  [
    'a later class for all corners overrides one for some corners',
    light,
    'rounded-t-lg rounded rounded-be-[18px]',
    radii(4, 4, 4, 18), // top left, top right, bottom left, bottom right
  ],
  [
    'start and end follow the text direction',
    rightToLeft,
    'ms-2 ml-[42px] end-3 rounded-s-[5px] text-start border-e-2',
    {
      marginRight: 8,
      marginLeft: 42,
      left: 12,
      borderTopRightRadius: 5,
      borderBottomRightRadius: 5,
      textAlign: 'right',
      borderLeftWidth: 2,
    },
  ],
  [
    'the "natural" classes follow the text direction',
    rightToLeft,
    'flex-row-natural transform flip-natural',
    { flexDirection: 'row-reverse', transform: [{ scaleX: -1 }] },
  ],
  [
    'the alignment in a column follows the text direction',
    rightToLeft,
    'items-start self-end',
    { alignItems: 'flex-end', alignSelf: 'flex-start' },
  ],
  [
    'the alignment in a row does not depend on the text direction',
    rightToLeft,
    'flex-row items-end',
    { flexDirection: 'row', alignItems: 'flex-end' },
  ],
  ['nothing is mirrored in left-to-right layouts', light, 'flip-natural rtl:-scale-x-100', {}],
  ['a narrow window ignores the classes for wider ones', light, 'sm:mb-1 lg:mb-18', {}],
  [
    'a medium window uses the "sm" classes',
    { ...light, windowSize: 'sm' },
    'sm:mb-1 lg:mb-18',
    { marginBottom: 4 },
  ],
  [
    'a wide window uses the last class that applies to it',
    { ...light, windowSize: 'lg' },
    'lg:mb-18 sm:mb-1.5 mb-0',
    { marginBottom: 6 },
  ],
  [
    'transforms add up, and the last one of each kind counts',
    light,
    '-scale-x-100 rotate-0 skew-x-[10deg] -rotate-[10deg] -rotate-z-2',
    { transform: [{ scaleX: -1 }, { skewX: '10deg' }, { rotate: '-10deg' }, { rotateZ: '-2deg' }] },
  ],
  [
    'lengths can be steps, fractions or points',
    light,
    'w-37.5 h-2/3 max-w-[336px] top-[-3px] -bottom-1.5 left-px gap-x-2',
    {
      width: 150,
      height: `${200 / 3}%`,
      maxWidth: 336,
      top: -3,
      bottom: -6,
      left: 1,
      columnGap: 8,
    },
  ],
  [
    'colours can have an opacity',
    light,
    'bg-opacity-70 bg-corkel-pink text-[white] border-t-danger-100 border-t-2 opacity-[0.54]',
    {
      backgroundColor: 'rgba(223, 35, 106, 0.7)',
      color: '#FFFFFF',
      borderTopColor: '#E1233B',
      borderTopWidth: 2,
      opacity: 0.54,
    },
  ],
  ['an opacity has no effect without a background', light, 'bg-opacity-70 z-10', { zIndex: 10 }],
  [
    'an opacity has no effect on a transparent background',
    light,
    'bg-opacity-70 bg-transparent',
    { backgroundColor: 'transparent' },
  ],
])('%s', (_, environment, classes, style) => {
  // Rows with equal environments share a cached resolver, whose styles are stored by the joined
  // class string. The order of the style's keys doesn't matter here, but that of the `transform`
  // array does.
  expect(getClassResolver(environment)(classes)).toEqual(style);
});

// `dark:flexrow` throws even in light mode, because a utility is resolved before its variants are
// checked. The error depends on `NODE_ENV` being 'test' or on a development build.
it.each(['bg-purple', 'px-wide', 'dark:flexrow', 'opacity-half', 'rounded-tt', '-hidden-1'])(
  'rejects the unknown class %s',
  (name) => expect(() => getClassResolver(light)(name)).toThrow('Unknown class'),
);

/**
 * The table above calls this while the module loads, which works because function declarations are
 * hoisted; a `const` arrow function would throw there. The order is that of the CSS shorthand.
 */
function padding(
  paddingTop: number,
  paddingRight: number,
  paddingBottom: number,
  paddingLeft: number,
) {
  return { paddingTop, paddingRight, paddingBottom, paddingLeft };
}

/**
 * Unlike the CSS shorthand, which runs clockwise, this takes the bottom left corner before the
 * bottom right one.
 */
function radii(topLeft: number, topRight: number, bottomLeft: number, bottomRight: number) {
  return {
    borderTopLeftRadius: topLeft,
    borderTopRightRadius: topRight,
    borderBottomLeftRadius: bottomLeft,
    borderBottomRightRadius: bottomRight,
  };
}
