import type { ComponentProps } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { SurfaceHeader } from '@/surface/chrome/SurfaceHeader';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { SafeAreaView, View } from '@/ui/primitives';

type BoardHeaderProps = ComponentProps<typeof SurfaceHeader> & {
  /** If omitted, the board's wallpaper shows through. */
  backgroundColor?: string;
  /** The colour of the web page's overlay, if it shows one. The header is then covered with this colour. */
  overlayColor?: string;
};

export function BoardHeader({ backgroundColor, overlayColor, ...props }: BoardHeaderProps) {
  const { isTablet, isLandscape } = useLayout();
  const isWide = isTablet && isLandscape;

  return (
    <SafeAreaView
      // On tablets in landscape, the whole board is already below the status bar, so the header needs no top inset.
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
