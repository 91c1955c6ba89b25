import { buttonStyles, type AdaptiveColor } from '../buttons/buttonColors';
import { getColor, type PaletteColor } from './palette';

function luminance(hex: string) {
  const [red = 0, green = 0, blue = 0] = hex.match(/[\dA-F]{2}/gi)!.map((pair) => {
    const share = parseInt(pair, 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(text: string, ground: string) {
  const [darker = 0, lighter = 0] = [luminance(text), luminance(ground)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

const postColors = ['scarlet', 'canary', 'tangerine', 'park', 'oceanic', 'grape'] as const;

const readable: [texts: PaletteColor[], grounds: PaletteColor[]][] = [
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

const pairs = readable.flatMap(([texts, grounds]) =>
  texts.flatMap((text) => grounds.map((ground) => [text, ground] as const)),
);

it.each(pairs)('%s can be read on %s', (text, ground) => {
  expect(contrast(getColor(text), getColor(ground))).toBeGreaterThanOrEqual(4.5);
});

const grounds = ['light-ui', 'dark-ui', 'dark-raised'] as const;

function onGround(color: AdaptiveColor, ground: (typeof grounds)[number]) {
  const colors = typeof color === 'string' ? [color, color] : color;
  const value = colors[grounds.indexOf(ground)] ?? colors[1]!;
  return value === 'transparent' ? getColor(ground) : value;
}

const buttons = Object.entries(buttonStyles).flatMap(([name, { backgroundColor, color }]) =>
  (['normal', 'pressed'] as const).flatMap((state) =>
    grounds.map((ground) => {
      const text = onGround(color[state], ground);
      return [name, state, ground, text, onGround(backgroundColor[state], ground)] as const;
    }),
  ),
);

// The one red cannot reach 4.5 on a light and on a dark grey at once.
const leastContrast = (name: string) => (name === 'destructive-secondary' ? 3.3 : 4.5);

it.each(buttons)('a %s button can be read while %s on %s', (name, _, __, text, ground) => {
  expect(contrast(text, ground)).toBeGreaterThanOrEqual(leastContrast(name));
});
