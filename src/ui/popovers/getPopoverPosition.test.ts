import { getPopoverPosition, type PopoverOptions } from './getPopoverPosition';

const availableArea = { x: 8, y: 8, width: 384, height: 784 }; // a phone of 400 by 800
const popover = { width: 200, height: 300 };
const below = { position: 'bottom', alignment: 'trailing' } as const;
const beside = { position: 'trailing', alignment: 'center' } as const;

it.each<
  [string, [x: number, y: number], PopoverOptions & { rtl?: boolean }, [left: number, top: number]]
>([
  ['below the anchor, aligned with its end', [300, 100], { arrangement: below }, [140, 148]],
  [
    'below the anchor in right-to-left layouts',
    [60, 100],
    { arrangement: below, rtl: true },
    [60, 148],
  ],
  [
    'above the anchor if there is no room below',
    [300, 700],
    { arrangement: below, autoFlipY: true },
    [140, 392],
  ],
  [
    'below the anchor if there is no room on either side',
    [300, 250],
    { arrangement: below, autoFlipY: true, rtl: true },
    [192, 298],
  ],
  ['at the end of the anchor', [20, 300], { arrangement: beside, offsetX: 4 }, [64, 170]],
  [
    'at the start of the anchor if there is no room at its end',
    [300, 300],
    { arrangement: beside, autoFlipX: true },
    [92, 170],
  ],
  [
    'at the end of the anchor in right-to-left layouts',
    [300, 300],
    { arrangement: beside, rtl: true },
    [92, 170],
  ],
  [
    'shifted vertically to stay on the screen',
    [20, 60],
    { arrangement: beside, autoShiftY: true },
    [68, 8],
  ],
  ['shifted horizontally to stay on the screen', [8, 100], { arrangement: below }, [8, 148]],
])('opens %s', (_, [x, y], { rtl = false, ...options }, [left, top]) => {
  const anchor = { x, y, width: 40, height: 40 };
  expect(getPopoverPosition(anchor, popover, availableArea, rtl, options)).toEqual({ left, top });
});
