import { menuPlace } from './menuPlace';

const room = { width: 1024, height: 800 };
const popover = { width: 256, height: 300 };

it.each([
  ['after the post', { x: 100, y: 80 }, { left: 140, top: 80, origin: [0, 0, 0] }],
  ['over a post at the edge', { x: 900, y: 80 }, { left: 660, top: 80, origin: [256, 0, 0] }],
  ['higher for a post that lies low', { x: 100, y: 700 }, { left: 140, top: 500 }],
  ['before the post, right to left', { x: 600, y: 80, rtl: true }, { left: 344 }],
  ['after a post at the edge, right to left', { x: 100, y: 80, rtl: true }, { left: 140 }],
  ['in the window beside a wide post', { x: 100, y: 80, width: 900, rtl: true }, { left: 768 }],
  ['below the button', { x: 900, y: 700, placement: 'bottom' }, { left: 684, top: 740 }],
  [
    'below the button, right to left',
    { x: 20, y: 10, placement: 'bottom', rtl: true },
    { left: 20, top: 50 },
  ],
] as const)('lies %s', (_, trigger, expected) => {
  const { rtl = false, placement = 'sideBySide', ...rect } = { width: 40, ...trigger } as any;
  const triggerRect = { height: 40, ...rect };
  expect(menuPlace({ triggerRect, placement }, popover, room, rtl)).toMatchObject(expected);
});
