import type { StyleProp, ViewStyle } from 'react-native';
import { SMALL_ICON_SIZE } from '@/core/layout/dashboardLayout';
import type { IconName } from '@/ui/icons/Icon';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightList } from '@/ui/lists/PressableHighlightList';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

type MenuEntry = {
  id: string;
  title: string;
  icon: IconName;
  /** Takes something away that does not come back. */
  isDangerous?: boolean;
  onPress: () => void;
};

export type MenuListProps = {
  /** What does not apply can stand as false. */
  entries: (MenuEntry | false)[];
  /** For a popover, in place of a drawer. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What can be done to a board or a folder. */
export function MenuList({ entries, isSmall = false, style }: MenuListProps) {
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();

  return (
    <PressableHighlightList
      scrollEnabled={false}
      itemSeparatorStyle={tailwind(isSmall && 'ms-9')}
      style={[tailwind('flex-grow-0'), style]}
      data={entries
        .filter((entry) => entry !== false)
        .map(({ title, icon, isDangerous, ...entry }) => {
          const colorStyle = tailwind(isDangerous && 'text-danger-100');
          return {
            ...entry,
            style: { minHeight: isSmall ? 37 : 42 },
            listItemProps: {
              title,
              titleProps: { variant: isSmall ? 'body-sm' : 'body-copy', style: colorStyle },
              contentContainerStyle: tailwind(isSmall && 'ps-3'),
              LeadingContent: (pressed) => (
                <ListItem.Icon
                  name={icon}
                  size={isSmall ? SMALL_ICON_SIZE : undefined}
                  style={pressed ? selectedColorStyle : colorStyle}
                />
              ),
            },
          };
        })}
    />
  );
}
