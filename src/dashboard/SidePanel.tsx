/*
 * Presets a blurred full-screen panel that enters from the end side, 480 wide on 'xl' screens and
 * 440 otherwise.
 */
import type { ComponentProps } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { Panel } from '@/ui/drawers/Panel';

/**
 * The props are spread last, so a caller can override these presets.
 */
export function SidePanel(props: ComponentProps<typeof Panel>) {
  const { screenSize } = useLayout();
  return (
    <Panel
      slideDirection="fromEnd"
      isFullScreen
      isBackgroundBlurred
      expandedWidth={screenSize === 'xl' ? 480 : 440}
      {...props}
    />
  );
}
