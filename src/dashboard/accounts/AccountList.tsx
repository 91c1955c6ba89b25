/*
 * Picks the layout for the top level of the dashboard: a side bar in big windows and rows in
 * others. Both layouts get the same items and the same press handler, so the choice affects only
 * how the entries look and scroll.
 */
import type { ScrollViewProps } from 'react-native';
import type { DashboardNamespace } from '@/api/accounts/useNamespaces';
import { useIsBigScreen } from '../useIsBigScreen';
import { AccountRows } from './AccountRows';
import { AccountSideBar } from './AccountSideBar';
import { useAccountItems } from './useAccountItems';
import { useOpenAccount } from './useOpenAccount';

type AccountListProps = Pick<
  ScrollViewProps,
  'onScroll' | 'scrollEventThrottle' | 'showsVerticalScrollIndicator' | 'contentContainerStyle'
> & {
  namespaces: readonly DashboardNamespace[];
  /**
   * Used only by the rows. The side bar doesn't receive it.
   */
  onRefreshNamespaces?: () => void;
};

/** Lists the user's accounts along with global folders such as Recents. */
export function AccountList({ namespaces, onRefreshNamespaces, ...listProps }: AccountListProps) {
  const isBigScreen = useIsBigScreen();
  // This list is empty until the current user is known, even if namespaces already has entries.
  const items = useAccountItems(namespaces);
  const openAccount = useOpenAccount();

  return isBigScreen ? (
    <AccountSideBar {...listProps} items={items} onPressItem={openAccount} />
  ) : (
    <AccountRows
      {...listProps}
      items={items}
      onPressItem={openAccount}
      onRefresh={onRefreshNamespaces}
    />
  );
}
