type Arrangement = {
  /** The side of the anchor on which the popover opens. */
  position: 'bottom' | 'leading' | 'trailing';
  /** The edge that it shares with the anchor. */
  alignment: 'trailing' | 'center' | 'bottom';
};

type Size = { width: number; height: number };
type Rectangle = Size & { x: number; y: number };

export type PopoverOptions = {
  arrangement?: Arrangement;
  /** On the way from the anchor to the popover: the gap. Across it: a shift, along the reading direction. */
  offsetX?: number;
  offsetY?: number;
  /** Whether it moves to the anchor's other side where it would not fit. */
  autoFlipX?: boolean;
  autoFlipY?: boolean;
  /** Whether it moves up or down as far as it takes to stay on the screen. */
  autoShiftY?: boolean;
};

const usualGap = 8;

/** Where a popover's top left corner goes. The room is the part of the window that it may cover. */
export function popoverPlace(
  anchor: Rectangle,
  popover: Size,
  room: Rectangle,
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
  const onX = { from: anchor.x, length: anchor.width, size: popover.width };
  const onY = { from: anchor.y, length: anchor.height, size: popover.height };
  const roomOnX = { from: room.x, length: room.width };
  const roomOnY = { from: room.y, length: room.height };
  const forward = rtl ? -1 : 1;

  if (position === 'bottom') {
    const x = aligned(onX, alignment === 'center' ? 0.5 : rtl ? 0 : 1) + (offsetX ?? 0) * forward;
    const y = beside(onY, roomOnY, { gap: offsetY ?? usualGap, isAfter: true, canFlip: autoFlipY });
    return {
      left: within(roomOnX, x, popover.width),
      top: autoShiftY ? within(roomOnY, y, popover.height) : y,
    };
  }
  const x = beside(onX, roomOnX, {
    gap: offsetX ?? usualGap,
    isAfter: (position === 'trailing') !== rtl,
    canFlip: autoFlipX,
  });
  const y = aligned(onY, alignment === 'center' ? 0.5 : 1) + (offsetY ?? 0);
  return {
    left: within(roomOnX, x, popover.width),
    top: autoShiftY ? within(roomOnY, y, popover.height) : y,
  };
}

type Span = { from: number; length: number };
type AnchorSpan = Span & { size: number };

/** Shares the anchor's beginning (0), middle or end (1). */
const aligned = ({ from, length, size }: AnchorSpan, share: number) =>
  from + (length - size) * share;

function beside(
  { from, length, size }: AnchorSpan,
  room: Span,
  { gap, isAfter, canFlip }: { gap: number; isAfter: boolean; canFlip: boolean },
) {
  const after = from + length + gap;
  const before = from - gap - size;
  const [wanted, other] = isAfter ? [after, before] : [before, after];
  const fits = (start: number) => start >= room.from && start + size <= room.from + room.length;
  return canFlip && !fits(wanted) && fits(other) ? other : wanted;
}

const within = (room: Span, start: number, size: number) =>
  Math.max(room.from, Math.min(start, room.from + room.length - size));
