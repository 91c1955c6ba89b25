import type { WallpaperGroup } from '@/api/boards/backgrounds';
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import type { WallBackground } from '@/records/WallBackground';
import type { IconName } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import type { GridSection } from '../tabs/gridRows';
import { TabbedGrid } from '../tabs/TabbedGrid';
import type { GroupedWallpapers } from './useGetGroupedWallpapers';
import { WallpaperCell } from './WallpaperCell';

const groups: { group: WallpaperGroup; title: string; icon: IconName; numColumns: number }[] = [
  { group: 'solid_colors', title: N__('Colors'), icon: 'wallpaper_type_fill', numColumns: 3 },
  { group: 'gradients', title: N__('Gradients'), icon: 'wallpaper_type_gradient', numColumns: 3 },
  {
    group: 'patterns',
    title: N__('Textures & patterns'),
    icon: 'wallpaper_type_texture',
    numColumns: 2,
  },
  { group: 'pictures', title: N__('Pictures'), icon: 'wallpaper_type_image', numColumns: 2 },
  {
    group: 'art_illustrations',
    title: N__('Art & illustrations'),
    icon: 'wallpaper_type_illustration',
    numColumns: 2,
  },
];

type ScrollableWallpaperViewProps = {
  wallpapers: GroupedWallpapers;
  /** Shown after the built-in wallpapers. */
  extraSections: GridSection<WallBackground>[];
  selectedWallpaperUrl: string;
  onSelectWallpaper: (wallpaper: WallBackground) => void;
};

export function ScrollableWallpaperView({
  wallpapers,
  extraSections,
  selectedWallpaperUrl,
  onSelectWallpaper,
}: ScrollableWallpaperViewProps) {
  const { __ } = useTranslation();
  const catalogue = groups.map(({ group, title, ...section }) => ({
    ...section,
    title: __(title),
    showHeaderLabel: false,
    items: wallpapers[group],
  }));

  return (
    <TabbedGrid
      name="wallpaper"
      sections={[...catalogue, ...extraSections]}
      TabHeadersDivider={<View style={{ width: 26 }} />}
      renderCell={(wallpaper) => (
        <WallpaperCell
          item={wallpaper}
          selected={wallpaper.url === selectedWallpaperUrl}
          onSelectWallpaper={onSelectWallpaper}
        />
      )}
    />
  );
}
