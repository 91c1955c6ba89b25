import { useState } from 'react';
import type { Insets, LayoutChangeEvent } from 'react-native';

/** The smallest touch target, in points on either axis. */
export const MINIMUM_TAPPABLE_SIZE = 44;

/** One number stands for both axes. */
type Size = number | { width?: number; height?: number };

const axesOf = (size: Size = {}) =>
  typeof size === 'number' ? { width: size, height: size } : size;

const growth = (size: number | undefined, minimum = MINIMUM_TAPPABLE_SIZE) =>
  size === undefined ? 0 : Math.max(0, (minimum - size) / 2);

/** The hit slop that brings an element up to the smallest touch target, if it needs any. */
export function resolveHitSlop(
  size?: Size,
  minimum: Size = MINIMUM_TAPPABLE_SIZE,
): Insets | undefined {
  const { width, height } = axesOf(size);
  const smallest = axesOf(minimum);
  const horizontal = growth(width, smallest.width);
  const vertical = growth(height, smallest.height);
  if (!horizontal && !vertical) return undefined;
  return {
    ...(horizontal && { left: horizontal, right: horizontal }),
    ...(vertical && { top: vertical, bottom: vertical }),
  };
}

export type MinimumTappableSize = Size | null | false;

/** Measures an element and keeps the hit slop that it needs. */
export function useMinimumTappableArea(
  minimum: MinimumTappableSize = MINIMUM_TAPPABLE_SIZE,
  initialSize: Size = 0,
) {
  const { width, height } = axesOf(initialSize);
  const [measured, setMeasured] = useState<{ width: number; height: number; since: string }>();

  // A measurement counts until the caller names another size.
  const since = `${width} x ${height}`;
  const size = measured?.since === since ? measured : { width, height };
  const hitSlop = minimum ? resolveHitSlop(size, minimum) : undefined;

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setMeasured({ width: layout.width, height: layout.height, since });
  }
  return { hitSlop, onLayout };
}

type TouchAreaProps = {
  /** The size to which the touch area grows; none leaves it as large as the button. */
  minimumTappableSize?: MinimumTappableSize;
  /** Replaces the computed one whole. */
  hitSlop?: number | Insets | null;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** The touch area of a button: the caller's own hit slop, or else the measured one. */
export function useTouchArea({ minimumTappableSize, hitSlop, onLayout }: TouchAreaProps) {
  const measured = useMinimumTappableArea(minimumTappableSize);
  if (hitSlop !== undefined && hitSlop !== null) return { hitSlop, onLayout };
  return {
    hitSlop: measured.hitSlop,
    onLayout: (event: LayoutChangeEvent) => {
      measured.onLayout(event);
      onLayout?.(event);
    },
  };
}
