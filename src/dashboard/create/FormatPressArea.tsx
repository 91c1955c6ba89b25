/*
 * Gives a pressable child two gestures: a press calls `onCreate` with the format's layout and
 * grouping, and a long press opens the preview, which closes when the press ends. It keeps no
 * state, so whoever supplies the callbacks has to track which preview is open.
 */
import { cloneElement, type ReactElement } from 'react';
import type { PressableProps } from 'react-native';
import { useLayout } from '@/core/layout/useLayout';
import type { WallLayout } from '@/records/WallLayout';
import { LongPressGestureHandler } from '@/ui/popovers/LongPressGestureHandler';

/** What a new board starts as. */
export type NewBoardFormat = { viz: WallLayout['value']; groupBy: WallLayout['groupBy'] };

export type FormatActions = {
  onCreate: (format: NewBoardFormat) => void;
  onOpenPreview: (previewUrl: string) => void;
  onClosePreview: () => void;
};

type FormatPressAreaProps = FormatActions & {
  format: WallLayout;
  children: ReactElement<PressableProps>;
};

/** A tap makes a board of the format; while it is held, its large picture shows. */
export function FormatPressArea({
  format,
  onCreate,
  onOpenPreview,
  onClosePreview,
  children,
}: FormatPressAreaProps) {
  const { isMobile } = useLayout();
  const { value, groupBy, previewUrl, mobilePreviewUrl } = format;

  // `cloneElement` replaces any `onPress` the child already has, so the child must accept that
  // prop and act on it.
  return (
    <LongPressGestureHandler
      onStart={() => onOpenPreview(isMobile ? mobilePreviewUrl : previewUrl)}
      onEnd={onClosePreview}
    >
      {cloneElement(children, { onPress: () => onCreate({ viz: value, groupBy }) })}
    </LongPressGestureHandler>
  );
}
