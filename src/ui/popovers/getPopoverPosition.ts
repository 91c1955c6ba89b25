/**
 * `position` is the side of the anchor on which the popover opens. `alignment` is the edge that lines up with the
 * anchor's, or "center" to line up the centres.
 */
type Arrangement =
  | { position: 'bottom'; alignment: 'center' | 'trailing' }
  | { position: 'leading' | 'trailing'; alignment: 'center' | 'bottom' };

type Size = { width: number; height: number };
export type Rectangle = Size & { x: number; y: number };

export type PopoverOptions = {
  arrangement?: Arrangement;
  /**
   * One offset is the gap between the anchor and the popover: `offsetY` if the popover opens below the anchor, and
   * `offsetX` if it opens beside it. The other offset shifts the popover along the anchor's edge.
   */
  offsetX?: number;
  offsetY?: number;
  /** Lets the popover open on the opposite side of the anchor if it doesn't fit. */
  autoFlipX?: boolean;
  autoFlipY?: boolean;
  /** Whether the popover moves up or down to stay on the screen. */
  autoShiftY?: boolean;
};

const defaultGap = 8;

/** Returns the position of a popover's top left corner. `availableArea` is the part of the window that it may cover. */
export function getPopoverPosition(
  anchor: Rectangle,
  popover: Size,
  availableArea: Rectangle,
  rtl: boolean,
  {
    arrangement: { position, alignment } = { position: 'bottom', alignment: 'center' },
    offsetX,
    offsetY,
    autoFlipX = false,
    autoFlipY = false,
    autoShiftY = false,
  }: PopoverOptions,
) {
  const anchorX = { from: anchor.x, length: anchor.width, size: popover.width };
  const anchorY = { from: anchor.y, length: anchor.height, size: popover.height };
  const availableX = { from: availableArea.x, length: availableArea.width };
  const availableY = { from: availableArea.y, length: availableArea.height };
  const forward = rtl ? -1 : 1;
  const keepOnScreen = (x: number, y: number) => ({
    left: clamp(availableX, x, popover.width),
    top: autoShiftY ? clamp(availableY, y, popover.height) : y,
  });

  if (position === 'bottom') {
    const x = align(anchorX, alignment === 'center' ? 0.5 : rtl ? 0 : 1) + (offsetX ?? 0) * forward;
    const y = placeBeside(anchorY, availableY, {
      gap: offsetY ?? defaultGap,
      isAfter: true,
      canFlip: autoFlipY,
    });
    return keepOnScreen(x, y);
  }
  const x = placeBeside(anchorX, availableX, {
    gap: offsetX ?? defaultGap,
    isAfter: (position === 'trailing') !== rtl,
    canFlip: autoFlipX,
  });
  const y = align(anchorY, alignment === 'center' ? 0.5 : 1) + (offsetY ?? 0);
  return keepOnScreen(x, y);
}

type Span = { from: number; length: number };
type AnchorSpan = Span & { size: number };

/** Aligns the popover with the anchor's start (0), middle (0.5) or end (1). */
const align = ({ from, length, size }: AnchorSpan, ratio: number) => from + (length - size) * ratio;

function placeBeside(
  { from, length, size }: AnchorSpan,
  available: Span,
  { gap, isAfter, canFlip }: { gap: number; isAfter: boolean; canFlip: boolean },
) {
  const after = from + length + gap;
  const before = from - gap - size;
  const [preferred, other] = isAfter ? [after, before] : [before, after];
  const fits = (start: number) =>
    start >= available.from && start + size <= available.from + available.length;
  return canFlip && !fits(preferred) && fits(other) ? other : preferred;
}

const clamp = (available: Span, start: number, size: number) =>
  Math.max(available.from, Math.min(start, available.from + available.length - size));
