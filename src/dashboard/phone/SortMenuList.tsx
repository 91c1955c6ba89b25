import { useSortingList } from '@/api/boards/useSortingList';
import type { DashboardWallsSortingType } from '@/api/boards/dashboardWalls';
import { useTranslation } from '@/i18n/IntlProvider';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightList } from '@/ui/lists/PressableHighlightList';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

type SortMenuListProps = {
  sortingOrder: DashboardWallsSortingType;
  onPressItem: (sortingOrder: DashboardWallsSortingType) => void;
};

export function SortMenuList({ sortingOrder, onPressItem }: SortMenuListProps) {
  const { __ } = useTranslation();
  const selectedColorStyle = useSelectedTextColorStyle();
  const { sortItems } = useSortingList();

  return (
    <PressableHighlightList
      scrollEnabled={false}
      data={[...sortItems].reverse().map(({ type, title, icon }) => ({
        id: type,
        accessibilityLabel: __('Sort by %{title}', { title }),
        accessibilityState: { selected: type === sortingOrder },
        listItemProps: {
          title,
          LeadingContent: (pressed) => (
            <ListItem.Icon name={icon} style={pressed && selectedColorStyle} />
          ),
          leadingContentClassName: 'me-3',
          TrailingContent:
            type === sortingOrder ? (
              <ListItem.Icon name="checkmark_thicker" size={16} style={selectedColorStyle} />
            ) : undefined,
          trailingContentClassName: 'mx-2',
        },
        onPress: () => onPressItem(type),
      }))}
    />
  );
}
