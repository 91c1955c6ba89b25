import type { MapTheme } from '@/api/boards/backgrounds';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { View } from '@/ui/primitives';
import { OptionImage } from '../OptionImage';
import { WallpaperSelectedCheckmark } from '../customMedia/WallpaperSelectedCheckmark';

type MapItemProps = { item: MapTheme; isSelected: boolean; setItem: (theme: MapTheme) => void };

export const MapItem = ({ item, isSelected, setItem }: MapItemProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={item.full_name}
    accessibilityState={{ selected: isSelected }}
    disabled={isSelected}
    className={[
      'h-[168px] my-2 p-0.5 rounded-2xl border-2',
      isSelected ? 'border-selection-light dark:border-selection-dark' : 'border-transparent',
    ]}
    onPress={() => setItem(item)}
  >
    <View className="flex-1 rounded-xl overflow-hidden">
      <OptionImage uri={item.preview_url} className="w-full h-full" />
    </View>
    {isSelected && <WallpaperSelectedCheckmark style={{ borderRadius: 10 }} />}
  </PressableOpacity>
);
