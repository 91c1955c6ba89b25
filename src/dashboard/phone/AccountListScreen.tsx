import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { View } from '@/ui/primitives';
import { AccountList } from '../accounts/AccountList';
import { UserGreeting } from '../more/UserGreeting';
import { DashboardBlurView } from './DashboardBlurView';
import { useHeaderBorder } from './DashboardNavigationHeader';
import {
  LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
  useDashboardHeaderLayout,
} from './useDashboardHeaderLayout';

/** Lists the user's accounts. This is the top level of the dashboard in narrow windows. */
export function AccountListScreen() {
  const tabBarHeight = useBottomTabBarHeight();
  const { namespaces, refetchNamespaces } = useNamespaces();
  const { isHeaderOccluding, handleScroll } = useDashboardHeaderLayout();

  useOnReturn(refetchNamespaces);

  return (
    <>
      <AccountListHeader isHeaderOccluding={isHeaderOccluding} />
      <AccountList
        namespaces={namespaces}
        onRefreshNamespaces={refetchNamespaces}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingHorizontal: 8,
          paddingTop: LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
          paddingBottom: tabBarHeight,
        }}
      />
    </>
  );
}

function AccountListHeader({ isHeaderOccluding }: { isHeaderOccluding: boolean }) {
  const { top } = useSafeAreaInsets();
  const border = useHeaderBorder(isHeaderOccluding);
  return (
    <DashboardBlurView isActive={isHeaderOccluding} style={[border, { paddingTop: top }]}>
      <View className="px-4 pb-2 pt-10">
        <UserGreeting />
      </View>
    </DashboardBlurView>
  );
}
