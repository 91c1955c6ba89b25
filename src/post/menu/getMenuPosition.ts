import type { MenuPopoverOptions } from '@/surface/menu/WishMenuManifest';

export const POPOVER_MENU_WIDTH = 256;

/** If the menu has to cover the element that opened it, this much of the element stays visible at its right edge. */
const inset = 24;

type Size = { width: number; height: number };

/**
 * Returns the position of the popover's top left corner in the window, and the point from which the popover grows.
 * `available` is the size of the window without the system bar at its bottom.
 */
export function getMenuPosition(
  { triggerRect: { x, y, width, height }, placement }: MenuPopoverOptions,
  popover: Size,
  available: Size,
  rtl: boolean,
) {
  const isBelow = placement === 'bottom';
  const [wantedLeft, growsFromLeft] = isBelow
    ? [rtl ? x : x + width - popover.width, rtl]
    : placeBeside({ x, width }, popover, available, rtl);
  const left = Math.max(0, Math.min(wantedLeft, available.width - popover.width));
  const originX = growsFromLeft ? 0 : popover.width;

  if (isBelow) return { left, top: y + height, origin: [originX, 0, 0] };
  const isTooLow = y + popover.height > available.height;
  return {
    left,
    top: Math.max(0, isTooLow ? available.height - popover.height : y),
    origin: [originX, isTooLow ? popover.height - (available.height - y) / 2 : 0, 0],
  };
}

/**
 * Places the popover to the right of the element that opened it or, in right-to-left languages, to its left. If there
 * isn't enough space, the popover covers the element or, in right-to-left languages, opens to its right.
 */
function placeBeside(
  { x, width }: { x: number; width: number },
  popover: Size,
  available: Size,
  rtl: boolean,
): [left: number, growsFromLeft: boolean] {
  const after = x + width;
  if (rtl) return x < popover.width ? [after, true] : [x - popover.width, false];
  return after + popover.width > available.width
    ? [after - inset - popover.width, false]
    : [after, true];
}
