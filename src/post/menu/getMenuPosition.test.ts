import { getMenuPosition } from './getMenuPosition';

const available = { width: 1024, height: 800 };
const popover = { width: 256, height: 300 };

it.each([
  ['to the right of the post', { x: 100, y: 80 }, { left: 140, top: 80, origin: [0, 0, 0] }],
  ['over a post at the right edge', { x: 900, y: 80 }, { left: 660, top: 80, origin: [256, 0, 0] }],
  ['higher for a post near the bottom', { x: 100, y: 700 }, { left: 140, top: 500 }],
  ['to the left of the post in right-to-left layouts', { x: 600, y: 80, rtl: true }, { left: 344 }],
  [
    'to the right of a post at the left edge in right-to-left layouts',
    { x: 100, y: 80, rtl: true },
    { left: 140 },
  ],
  ['within the window for a wide post', { x: 100, y: 80, width: 900, rtl: true }, { left: 768 }],
  ['below the button', { x: 900, y: 700, placement: 'bottom' }, { left: 684, top: 740 }],
  [
    'below the button in right-to-left layouts',
    { x: 20, y: 10, placement: 'bottom', rtl: true },
    { left: 20, top: 50 },
  ],
] as const)('places the menu %s', (_, trigger, expected) => {
  const { rtl = false, placement = 'sideBySide', ...rect } = { width: 40, ...trigger } as any;
  const triggerRect = { height: 40, ...rect };
  expect(getMenuPosition({ triggerRect, placement }, popover, available, rtl)).toMatchObject(
    expected,
  );
});
