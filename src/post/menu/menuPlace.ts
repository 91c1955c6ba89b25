import type { MenuPopoverOptions } from '@/surface/menu/WishMenuManifest';

export const POPOVER_MENU_WIDTH = 256;

/** How far the menu's edge stays inside its trigger when it has to lie over it. */
const inset = 24;

type Size = { width: number; height: number };

/**
 * The popover's top left corner in the window, and the point from which it grows. The room is the window without
 * what the system covers at its bottom.
 */
export function menuPlace(
  { triggerRect: { x, y, width, height }, placement }: MenuPopoverOptions,
  popover: Size,
  room: Size,
  rtl: boolean,
) {
  const isBelow = placement === 'bottom';
  const [wantedLeft, growsFromLeft] = isBelow
    ? [rtl ? x : x + width - popover.width, rtl]
    : besides({ x, width }, popover, room, rtl);
  const left = Math.max(0, Math.min(wantedLeft, room.width - popover.width));
  const originX = growsFromLeft ? 0 : popover.width;

  if (isBelow) return { left, top: y + height, origin: [originX, 0, 0] };
  const isTooLow = y + popover.height > room.height;
  return {
    left,
    top: Math.max(0, isTooLow ? room.height - popover.height : y),
    origin: [originX, isTooLow ? popover.height - (room.height - y) / 2 : 0, 0],
  };
}

/** After the trigger in the reading direction, unless the window ends there. */
function besides(
  { x, width }: { x: number; width: number },
  popover: Size,
  room: Size,
  rtl: boolean,
): [left: number, growsFromLeft: boolean] {
  const after = x + width;
  if (rtl) return x < popover.width ? [after, true] : [x - popover.width, false];
  return after + popover.width > room.width
    ? [after - inset - popover.width, false]
    : [after, true];
}
