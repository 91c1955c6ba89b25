import type { MenuPopoverOptions } from '@/surface/menu/WishMenuManifest';

export const POPOVER_MENU_WIDTH = 256;

/**
 * If there is no room beside the element that opened the menu, the menu covers the element, but leaves this much of its
 * right edge visible.
 */
const inset = 24;

type Size = { width: number; height: number };

/**
 * Returns the popover's top left corner, and the point from which it grows when it opens. `available` is the size of
 * the window without the system bar at the bottom.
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
 * Places the popover on the right of the element or, if there is no room, over the element. In right-to-left languages,
 * places it on the left or, if there is no room, on the right.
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
