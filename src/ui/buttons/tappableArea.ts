import { useState } from 'react';
import type { Insets, LayoutChangeEvent } from 'react-native';

export const MINIMUM_TAPPABLE_SIZE = 44;

type Size = number | { width?: number; height?: number };

const toDimensions = (size: Size = {}) =>
  typeof size === 'number' ? { width: size, height: size } : size;

const getSlopPerSide = (size: number | undefined, minimum = MINIMUM_TAPPABLE_SIZE) =>
  size === undefined ? 0 : Math.max(0, (minimum - size) / 2);

/**
 * Returns the hit slop that extends an element to the minimum touch size, or undefined if it's already large enough.
 */
export function resolveHitSlop(
  size?: Size,
  minimum: Size = MINIMUM_TAPPABLE_SIZE,
): Insets | undefined {
  const { width, height } = toDimensions(size);
  const minimumDimensions = toDimensions(minimum);
  const horizontal = getSlopPerSide(width, minimumDimensions.width);
  const vertical = getSlopPerSide(height, minimumDimensions.height);
  if (!horizontal && !vertical) return undefined;
  return {
    ...(horizontal && { left: horizontal, right: horizontal }),
    ...(vertical && { top: vertical, bottom: vertical }),
  };
}

export type MinimumTappableSize = Size | null | false;

/**
 * Returns the hit slop that extends an element's touch area to the minimum size. Pass the returned `onLayout` to the
 * element so that its size can be measured.
 */
export function useMinimumTappableArea(
  minimum: MinimumTappableSize = MINIMUM_TAPPABLE_SIZE,
  initialSize: Size = 0,
) {
  const { width, height } = toDimensions(initialSize);
  const [measured, setMeasured] = useState<{
    width: number;
    height: number;
    initialSizeKey: string;
  }>();

  // A new initial size makes the old measurement invalid. Use the new size until the next layout.
  const initialSizeKey = `${width} x ${height}`;
  const size = measured?.initialSizeKey === initialSizeKey ? measured : { width, height };
  const hitSlop = minimum ? resolveHitSlop(size, minimum) : undefined;

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setMeasured({ width: layout.width, height: layout.height, initialSizeKey });
  }
  return { hitSlop, onLayout };
}

type TouchAreaProps = {
  /** Pass null or false to make the touch area no larger than the button. */
  minimumTappableSize?: MinimumTappableSize;
  hitSlop?: number | Insets | null;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** Returns props that extend a button's touch area to the minimum size, unless the caller sets `hitSlop`. */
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
