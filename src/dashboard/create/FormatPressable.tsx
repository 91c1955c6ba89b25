/*
 * Adds the create and preview gestures to a row or tile that the caller draws. The child gets its
 * `onPress` from here, while the long press is handled by the wrapper around it, and both only
 * report to the callbacks without keeping any state.
 */
import { cloneElement, type ReactElement } from 'react';
import type { PressableProps } from 'react-native';
import { useLayout } from '@/core/layout/useLayout';
import type { WallLayout } from '@/records/WallLayout';
import { LongPressGestureHandler } from '@/ui/popovers/LongPressGestureHandler';

export type NewBoardFormat = { viz: WallLayout['value']; groupBy: WallLayout['groupBy'] };

export type FormatActions = {
  onCreate: (format: NewBoardFormat) => void;
  onOpenPreview: (previewUrl: string) => void;
  onClosePreview: () => void;
};

type FormatPressableProps = FormatActions & {
  format: WallLayout;
  children: ReactElement<PressableProps>;
};

/** Creates a board of this format when tapped, and shows a large preview while held. */
export function FormatPressable({
  format,
  onCreate,
  onOpenPreview,
  onClosePreview,
  children,
}: FormatPressableProps) {
  const { isMobile } = useLayout();
  const { value, groupBy, previewUrl, mobilePreviewUrl } = format;

  // An `onPress` set on the child itself would be lost, because the cloned props win. The preview
  // URL is picked when the hold starts, from the layout at the last render.
  return (
    <LongPressGestureHandler
      onStart={() => onOpenPreview(isMobile ? mobilePreviewUrl : previewUrl)}
      onEnd={onClosePreview}
    >
      {cloneElement(children, { onPress: () => onCreate({ viz: value, groupBy }) })}
    </LongPressGestureHandler>
  );
}
