import type { WishColor } from '@/records/WishColor';
import { useGetPostDisplayColor, usePostColorDisplayName } from '@/surface/colors/postColors';
import type { WishMenuColor, WishMenuColorItem } from '@/surface/menu/WishMenuManifest';
import { Pressable, View } from '@/ui/primitives';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import type { MenuStyle } from './WishMenuView';

type WishColorMenuItemViewProps = {
  item: WishMenuColorItem;
  itemStyle: MenuStyle;
  /** Null removes the colour. */
  onPressChangeColor: (color: WishColor) => void;
};

const swatches = { default: 'w-8', compact: 'w-6' } satisfies Record<MenuStyle, string>;

export const WishColorMenuItemView = ({
  item,
  itemStyle,
  onPressChangeColor,
}: WishColorMenuItemViewProps) => (
  <View className="flex-row-natural justify-center px-2 py-1">
    {item.colors.map(({ label }) => (
      <Swatch
        key={label}
        color={label === 'no-color' ? null : label}
        className={swatches[itemStyle]}
        onPress={onPressChangeColor}
      />
    ))}
  </View>
);

type SwatchProps = {
  color: Exclude<WishMenuColor['label'], 'no-color'> | null;
  className: string;
  onPress: (color: WishColor) => void;
};

function Swatch({ color, className, onPress }: SwatchProps) {
  const { getPostDisplayColor } = useGetPostDisplayColor();
  const { matchTheme } = useThemeMatcher();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={usePostColorDisplayName(color)}
      className="flex-1 max-w-[56px] min-h-11 items-center justify-center rounded-xl"
      onPress={() => onPress(color)}
    >
      <View
        className={['aspect-square rounded-full border', className]}
        style={{
          backgroundColor: getPostDisplayColor(color),
          borderColor: matchTheme('rgba(0,0,0,0.05)', 'rgba(255,255,255,0.3)'),
        }}
      />
    </Pressable>
  );
}
