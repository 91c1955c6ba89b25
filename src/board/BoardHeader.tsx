import type { ComponentProps } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { SurfaceHeader } from '@/surface/chrome/SurfaceHeader';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { SafeAreaView, View } from '@/ui/primitives';

type BoardHeaderProps = ComponentProps<typeof SurfaceHeader> & {
  /** Without one, the board's wallpaper shows through. */
  backgroundColor?: string;
  /** Covers the header while the page shows a window of its own. */
  overlayColor?: string;
};

/** The header of a board in the board's colours, up to the top of the screen. */
export function BoardHeader({ backgroundColor, overlayColor, ...props }: BoardHeaderProps) {
  const { isTablet, isLandscape } = useLayout();
  const isWide = isTablet && isLandscape;

  return (
    <SafeAreaView
      // On a tablet on its side the whole board keeps clear of the top.
      edges={isWide ? ['left', 'right'] : ['left', 'right', 'top']}
      style={{ backgroundColor }}
    >
      <FocusAwareStatusBar translucent barStyle={isWide ? 'light-content' : 'use-theme'} />
      <SurfaceHeader isAboveWebPage {...props} />
      {overlayColor && (
        <View className="absolute inset-0 z-20" style={{ backgroundColor: overlayColor }} />
      )}
    </SafeAreaView>
  );
}
