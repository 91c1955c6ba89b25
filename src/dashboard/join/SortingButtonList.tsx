/*
 * Shows the sort orders as a row of text buttons, with the current one in bold and in the selected
 * colour. Pressing a button stores the new order through `useSortingOrder`, and first selects a
 * folder if there is none. The buttons keep no state of their own, so the marking follows the
 * stored order.
 */
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useSortingList } from '@/api/boards/useSortingList';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { useSortingOrder } from '../boards/useSortingOrder';

export function SortingButtonList() {
  const selectedColorStyle = useSelectedTextColorStyle();
  const { sortItems } = useSortingList(true);
  const { initialFolder } = useDefaultFolders();
  const { activeFolder, setDashboardNavigationState } = useDashboardNavigationState();
  const { sortingOrder, setSortingOrder } = useSortingOrder();

  return (
    <View className="flex-row-natural">
      {sortItems.map(({ type, title }) => {
        // Drives the weight, the colour and the state that screen readers announce, so the three
        // can't disagree.
        const isChosen = type === sortingOrder;
        return (
          <Pressable
            key={type}
            accessibilityRole="button"
            accessibilityState={{ selected: isChosen }}
            className="ms-4 min-h-11 justify-center"
            onPress={() => {
              // As long as nothing is selected, the list ignores the sort order, so select the visible folder.
              if (!activeFolder) setDashboardNavigationState({ activeFolder: initialFolder });
              // Runs in both cases. A folder that is already selected stays as it is, and only the
              // order changes.
              setSortingOrder(type);
            }}
          >
            <AppText
              variant={isChosen ? 'body-sm-bold' : 'body-sm'}
              className={secondaryTextClass}
              style={isChosen && selectedColorStyle}
            >
              {title}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}
