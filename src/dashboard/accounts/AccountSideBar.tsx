/*
 * Lists accounts and global folders in a side bar and marks the one that is open. The mark comes
 * from the dashboard navigation state, which changes when an item is opened, so this component
 * keeps no selection of its own.
 */
import { FlatList, type FlatListProps } from 'react-native';
import { getUserNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { ListItemBackground } from '@/ui/lists/ListItemBackground';
import { SideBarListItem } from '@/ui/lists/SideBarListItem';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { AccountItem } from './useAccountItems';

type AccountSideBarProps = Pick<
  FlatListProps<AccountItem>,
  'onScroll' | 'scrollEventThrottle' | 'contentContainerStyle'
> & { items: AccountItem[]; onPressItem: (item: AccountItem) => void };

/**
 * contentContainerStyle is taken out of the other props so that it can be merged after the default
 * gap instead of replacing it.
 */
export function AccountSideBar({
  items,
  onPressItem,
  contentContainerStyle,
  ...listProps
}: AccountSideBarProps) {
  const tailwind = useTailwind();
  const { user } = useCurrentUser();
  const { activeGlobalFolder, activeNamespace } = useDashboardNavigationState();
  // The order matters, because opening a folder also sets activeNamespace to the user's own
  // account. With Recents open, the id is 'combined_recents', and the account stays unmarked. If
  // neither is set, the user's own account is active. Until the user is known, no item matches.
  const activeId = activeGlobalFolder ?? activeNamespace ?? (user && getUserNamespaceId(user.id));

  // extraData tells the list that its rows depend on activeId as well as on data. The scroll
  // indicator is set after the spread, so it stays hidden whatever AccountList passes along.
  return (
    <FlatList
      {...listProps}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[tailwind('gap-5'), contentContainerStyle]}
      data={items}
      keyExtractor={({ id }) => id}
      extraData={activeId}
      renderItem={({ item }) => (
        <SideBarListItem
          title={item.title}
          isActive={item.id === activeId}
          CenterContent={
            item.kind === 'folder' ? (
              <ListItemBackground>
                <SideBarListItem.Icon name={item.icon} />
              </ListItemBackground>
            ) : (
              <SideBarListItem.Image
                source={item.picture}
                className={item.isSquare ? 'rounded-xl' : undefined}
              />
            )
          }
          onPress={() => onPressItem(item)}
        />
      )}
    />
  );
}
