import type { WishMenuItem } from '@/surface/menu/WishMenuManifest';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { innerFocusRing } from '@/ui/useFocusRing';
import type { MenuStyle } from './WishMenuView';

type WishActionMenuItemViewProps = {
  item: WishMenuItem;
  itemStyle: MenuStyle;
  onPress: () => void;
};

const sizes = {
  default: { row: 'min-h-14 px-3', icon: 24, iconCell: 'w-8', text: 'body-copy' },
  compact: { row: 'min-h-11 px-2', icon: 16, iconCell: 'w-6', text: 'body-sm' },
} as const;

export function WishActionMenuItemView({ item, itemStyle, onPress }: WishActionMenuItemViewProps) {
  const size = sizes[itemStyle];
  const restingColor =
    item.style === 'destructive'
      ? 'text-danger-100'
      : 'text-dark-text-100 dark:text-light-text-100';

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={item.name}
      className={['flex-row-natural items-center gap-2 py-2', size.row]}
      style={innerFocusRing}
      onPress={onPress}
    >
      {({ pressed }) => {
        const color = pressed ? 'text-selection-light dark:text-selection-dark' : restingColor;
        return (
          <>
            <View className={['items-center', size.iconCell]}>
              <Icon name={item.icon as IconName} size={size.icon} className={color} />
            </View>
            <AppText variant={size.text} className={['flex-1', color]}>
              {item.name}
            </AppText>
          </>
        );
      }}
    </Pressable>
  );
}
