import type { ComponentProps } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { Panel } from '@/ui/drawers/Panel';

/** A panel that slides in at the trailing edge of a tablet's dashboard. */
export function SidePanel(props: ComponentProps<typeof Panel>) {
  const { screenSize } = useLayout();
  return (
    <Panel
      {...props}
      slideDirection="fromEnd"
      isFullScreen
      isBackgroundBlurred
      expandedWidth={screenSize === 'xl' ? 480 : 440}
    />
  );
}
