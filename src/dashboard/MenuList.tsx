/*
 * Turns a list of menu entries into rows of a PressableHighlightList. The isSmall flag switches
 * row height, text, padding and icon size together, so one component serves both popovers and
 * drawers. The list doesn't scroll or grow, so it takes the height of its rows.
 */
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
  /**
   * Gives the title and the icon the danger colour.
   */
  isDestructive?: boolean;
  onPress: () => void;
};

export type MenuListProps = {
  /** Entries that are false are omitted. */
  entries: (MenuEntry | false)[];
  /** Whether to render smaller rows, for a popover instead of a drawer. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
};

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
        .map(({ title, icon, isDestructive, ...entry }) => {
          // The title and icon share this style. The remaining fields, id and onPress, go to the
          // list unchanged through the spread below.
          const colorStyle = tailwind(isDestructive && 'text-danger-100');
          return {
            ...entry,
            style: { minHeight: isSmall ? 37 : 42 },
            listItemProps: {
              title,
              titleProps: { variant: isSmall ? 'body-sm' : 'body-copy', style: colorStyle },
              contentContainerStyle: tailwind(isSmall && 'ps-3'),
              // This is a function because the icon's colour depends on the press: while pressed,
              // the selected colour replaces even the danger colour.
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
