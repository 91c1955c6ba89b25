import type { WallBackground } from '@/records/WallBackground';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { View } from '@/ui/primitives';
import { OptionImage } from '../OptionImage';
import { WallpaperSelectedCheckmark } from '../customMedia/WallpaperSelectedCheckmark';
import { getThumbnailUrl } from './wallBackground';

type WallpaperCellProps = {
  item: WallBackground;
  selected: boolean;
  onSelectWallpaper: (item: WallBackground) => void;
};

export const WallpaperCell = ({ item, selected, onSelectWallpaper }: WallpaperCellProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={item.url}
    accessibilityState={{ selected }}
    className={[
      'rounded-2xl',
      selected ? 'border-selection-light dark:border-selection-dark' : 'border-transparent',
    ]}
    style={{ borderWidth: 3 }}
    onPress={() => onSelectWallpaper(item)}
  >
    <View
      className={[
        'h-20 rounded-xl overflow-hidden border-2',
        selected ? 'border-light-ui dark:border-dark-ui' : 'border-transparent',
      ]}
    >
      <OptionImage
        uri={getThumbnailUrl(item)}
        recyclingKey={item.url}
        className="w-full h-full rounded-lg"
      />
    </View>
    {selected && <WallpaperSelectedCheckmark />}
  </PressableOpacity>
);
