import type { WishColor } from '@/records/WishColor';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useGetPostDisplayColor, usePostColorDisplayName } from './postColors';

type PostColorItemProps = {
  color: WishColor;
  selected: boolean;
  showLabel?: boolean;
  onPress: () => void;
};

export function PostColorItem({ color, selected, showLabel = true, onPress }: PostColorItemProps) {
  const { getPostDisplayColor } = useGetPostDisplayColor();
  const name = usePostColorDisplayName(color);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      accessibilityState={{ selected }}
      className="min-h-12 flex-row-natural items-center justify-between"
      onPress={onPress}
    >
      <View className="flex-row-natural items-center gap-4">
        <View
          className="w-5 aspect-square rounded-full border border-dark-text-400 dark:border-light-text-400"
          style={{ backgroundColor: getPostDisplayColor(color) }}
        />
        {showLabel && <AppText variant="body-copy">{name}</AppText>}
      </View>
      {selected && (
        <Icon
          name="checkmark"
          size={14}
          className="text-selection-light dark:text-selection-dark"
        />
      )}
    </Pressable>
  );
}
