import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WallBackground } from '@/records/WallBackground';
import { isBlurred } from '@/records/WallPreviewMetadata';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { SubPanel } from '../SubPanel';
import type { GridSection } from '../tabs/gridRows';
import { PreviewWallpaperView } from './PreviewWallpaperView';
import { ScrollableWallpaperView } from './ScrollableWallpaperView';
import type { GroupedWallpapers } from './useGetGroupedWallpapers';
import { getThumbnailUrl, isFullPage, withBlur } from './wallBackground';

type WallpaperPanelProps = {
  visible: boolean;
  wallpapers: GroupedWallpapers;
  /** The wallpaper currently shown on the board. */
  wallpaper: WallBackground;
  /** Whether `wallpaper` differs from the saved one. */
  isWallpaperChanged: boolean;
  onChangeWallpaper: (wallpaper: WallBackground) => void;
  onPressSave: () => void;
  onRevertWallpaper: () => void;
  onExit: () => void;
  /** Shown after the built-in wallpapers. */
  extraSections: GridSection<WallBackground>[];
  /** The panels that open on top of this one. */
  children?: ReactNode;
};

/** Lets the user choose a wallpaper. The board shows each choice immediately, even before it's saved. */
export function WallpaperPanel({
  visible,
  wallpapers,
  wallpaper,
  isWallpaperChanged,
  onChangeWallpaper,
  onPressSave,
  onRevertWallpaper,
  onExit,
  extraSections,
  children,
}: WallpaperPanelProps) {
  const { __ } = useTranslation();
  return (
    <SubPanel
      visible={visible}
      isChanged={isWallpaperChanged}
      onPressBack={onExit}
      onRequestClose={() => {
        if (isWallpaperChanged) onRevertWallpaper();
        onExit();
      }}
      onPressDiscard={onRevertWallpaper}
      onPressSave={onPressSave}
      Title={
        <View className="items-center gap-y-2">
          <PreviewWallpaperView
            wallpaperUrl={getThumbnailUrl(wallpaper)}
            isBlurred={isBlurred(wallpaper)}
            isFullPage={isFullPage(wallpaper)}
            onChangeBlurEffect={(isOn) => onChangeWallpaper(withBlur(wallpaper, isOn))}
            onChangeIsFullPage={(is_full_page) => onChangeWallpaper({ ...wallpaper, is_full_page })}
          />
          <AppText variant="body-sm-bold" accessibilityRole="header">
            {__('Wallpaper')}
          </AppText>
        </View>
      }
    >
      <ScrollableWallpaperView
        wallpapers={wallpapers}
        extraSections={extraSections}
        selectedWallpaperUrl={wallpaper.url}
        onSelectWallpaper={(chosen) => onChangeWallpaper({ ...chosen, is_full_page: true })}
      />
      {children}
    </SubPanel>
  );
}
