import type { ReactElement, ReactNode } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WallBackground } from '@/records/WallBackground';
import { AppText } from '@/ui/text/AppText';
import { SubPanel } from '../SubPanel';
import type { TabSection } from '../tabs/TabHeader';
import type { GroupedWallpapers } from './useGetGroupedWallpapers';

/** A part of the picker that draws itself. */
export type CustomWallpaperSection = TabSection & { id: number; CustomComponent: ReactElement };

type WallpaperPanelProps = {
  visible: boolean;
  wallpapers: GroupedWallpapers;
  /** As the board shows it now. */
  wallpaper?: WallBackground;
  /** Whether that is another one than the saved. */
  isWallpaperChanged: boolean;
  onChangeWallpaper: (wallpaper: WallBackground) => void;
  onPressSave: () => void;
  onRevertWallpaper: () => void;
  onExit: () => void;
  /** Shown after the catalogue's. */
  extraSections?: CustomWallpaperSection[];
  /** The windows that open over the picker. */
  children?: ReactNode;
};

export function WallpaperPanel({
  visible,
  isWallpaperChanged,
  onPressSave,
  onRevertWallpaper,
  onExit,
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
      Title={<AppText variant="body-sm-bold">{__('Wallpaper')}</AppText>}
    >
      {children}
    </SubPanel>
  );
}
