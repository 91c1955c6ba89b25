import type { IconName } from '@/ui/icons/Icon';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

export type MoreMenuEntry = {
  title: string;
  iconName: IconName;
  itemType?: 'default' | 'destructive';
  /** If omitted, the entry is disabled. */
  onPress?: () => void;
};

export function SurfaceMoreMenuListItem({ title, iconName, itemType, onPress }: MoreMenuEntry) {
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();
  const textStyle = tailwind(
    itemType === 'destructive' && 'text-danger-100',
    !onPress && 'opacity-20',
  );

  return (
    <PressableHighlightListItem
      disabled={!onPress}
      onPress={onPress}
      style={{ minHeight: 44, justifyContent: 'center' }}
      listItemProps={{
        title,
        titleProps: { style: textStyle },
        contentContainerStyle: tailwind('ps-3'),
        LeadingContent: (isPressed) => (
          <ListItem.Icon
            name={iconName}
            size={16}
            style={[textStyle, isPressed && selectedColorStyle]}
          />
        ),
      }}
    />
  );
}
