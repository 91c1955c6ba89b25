/*
 * Checks that text colours are legible on the backgrounds they are paired with. The contrast of
 * two colours is computed from their relative luminance, as in WCAG. One test runs over pairs of
 * palette names listed by hand, the other over the button styles in both states on three screen
 * backgrounds. Both lists are expanded into flat rows first, so a failure names the exact
 * combination.
 */
import { buttonStyles, type AdaptiveColor } from '../buttons/buttonColors';
import { getColor, type PaletteColor } from './palette';

/**
 * Gives 0 for black and 1 for white. The input must be a six-digit hex colour, because the pattern
 * simply takes pairs of hex digits.
 */
function luminance(hex: string) {
  const [red = 0, green = 0, blue = 0] = hex.match(/[\dA-F]{2}/gi)!.map((pair) => {
    const share = parseInt(pair, 16) / 255;
    // Undoes the sRGB gamma curve, which is linear near black, so that the channels can be
    // weighted and added.
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/**
 * Sorting makes the order of the arguments irrelevant. The result runs from 1 for equal colours to
 * 21 for black on white, 1.05 / 0.05.
 */
function contrast(text: string, background: string) {
  const [darker = 0, lighter = 0] = [luminance(text), luminance(background)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

const postColors = ['scarlet', 'canary', 'tangerine', 'park', 'oceanic', 'grape'] as const;

/**
 * Each text in a row is checked on each background of that row, so the first row alone gives 5 × 5
 * = 25 cases.
 */
const readable: [texts: PaletteColor[], backgrounds: PaletteColor[]][] = [
  [
    ['dark-text', 'dark-text-100', 'dark-text-200', 'dark-text-300', 'selection-light'],
    ['light-ui', 'light-ui-100', 'light-ui-200', 'popover-light', 'overlay-text-bg-light-hover'],
  ],
  [
    ['light-text', 'light-text-100', 'light-text-200', 'light-text-300', 'selection-dark'],
    ['dark-ui', 'dark-ui-100', 'dark-ui-200', 'popover-dark', 'overlay-text-bg-dark-hover'],
  ],
  [
    ['light-text', 'light-text-200', 'light-text-300', 'scarlet-400', 'corkel-pink-400'],
    ['dark-raised', 'dark-raised-100', 'dark-raised-200'],
  ],
  [
    ['dark-text', 'dark-text-200', 'dark-text-300'],
    postColors.flatMap((hue) => [`${hue}-100`, `${hue}-200`] as const),
  ],
  [
    ['light-text', 'light-text-200', 'light-text-300'],
    postColors.map((hue) => `${hue}-800` as const),
  ],
  // One colour for both schemes
  [
    ['corkel-pink', 'danger-100'],
    ['light-ui', 'dark-ui'],
  ],
  // Toasts
  [['light-text-100'], ['danger-100', 'selection-light', 'grape-600']],
  [['dark-text-100'], ['scarlet-600', 'selection-dark', 'canary-400']],
];

const pairs = readable.flatMap(([texts, backgrounds]) =>
  texts.flatMap((text) => backgrounds.map((background) => [text, background] as const)),
);

it.each(pairs)('%s is readable on %s', (text, background) => {
  expect(contrast(getColor(text), getColor(background))).toBeGreaterThanOrEqual(4.5);
});

const backgrounds = ['light-ui', 'dark-ui', 'dark-raised'] as const;

/**
 * A list holds colours in the order of `backgrounds`. If it has just two, "dark-raised" finds
 * nothing at index 2 and uses the dark colour at index 1. A transparent colour is replaced by the
 * background behind it, since it has no luminance of its own.
 */
function getColorOn(color: AdaptiveColor, background: (typeof backgrounds)[number]) {
  const colors = typeof color === 'string' ? [color, color] : color;
  const value = colors[backgrounds.indexOf(background)] ?? colors[1]!;
  return value === 'transparent' ? getColor(background) : value;
}

/**
 * Two states on three backgrounds give six rows for each button.
 */
const buttons = Object.entries(buttonStyles).flatMap(([name, { backgroundColor, color }]) =>
  (['normal', 'pressed'] as const).flatMap((state) =>
    backgrounds.map((background) => {
      const text = getColorOn(color[state], background);
      return [
        name,
        state,
        background,
        text,
        getColorOn(backgroundColor[state], background),
      ] as const;
    }),
  ),
);

// The same red can't reach a contrast of 4.5 on both a light and a dark grey.
const getMinContrast = (name: string) => (name === 'destructive-secondary' ? 3.3 : 4.5);

it.each(buttons)('a %s button is readable while %s on %s', (name, _, __, text, background) => {
  expect(contrast(text, background)).toBeGreaterThanOrEqual(getMinContrast(name));
});
