import { useFocusEffect } from '@react-navigation/native';
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { type Ref, useCallback } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { AccountList } from '../accounts/AccountList';
import { UserGreeting } from '../more/UserGreeting';
import { DashboardBlurView } from './DashboardBlurView';
import { occludingHeaderBorder } from './DashboardNavigationHeader';
import {
  LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
  useDashboardHeaderLayout,
} from './useDashboardHeaderLayout';

/** The accounts of the signed-in person, and the folders beside them. */
export function AccountListScreen() {
  const tailwind = useTailwind();
  const { top } = useSafeAreaInsets();
  const tabBarHeight = useBottomTabBarHeight();
  const { namespaces, refetchNamespaces } = useNamespaces();
  const { headerRef, headerHeight, isHeaderOccluding, handleLayout, handleScroll } =
    useDashboardHeaderLayout();

  useFocusEffect(useCallback(() => void refetchNamespaces(), [refetchNamespaces]));

  return (
    <>
      <AccountListHeader
        ref={headerRef}
        isHeaderOccluding={isHeaderOccluding}
        onLayout={handleLayout}
      />
      <AccountList
        namespaces={namespaces}
        onRefreshNamespaces={refetchNamespaces}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          tailwind('px-2'),
          {
            paddingTop: top + headerHeight + LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
            paddingBottom: tabBarHeight,
          },
        ]}
      />
    </>
  );
}

type AccountListHeaderProps = {
  ref: Ref<View>;
  isHeaderOccluding: boolean;
  onLayout: (event: LayoutChangeEvent) => void;
};

function AccountListHeader({ ref, isHeaderOccluding, onLayout }: AccountListHeaderProps) {
  const tailwind = useTailwind();
  const { top } = useSafeAreaInsets();
  return (
    <DashboardBlurView
      isActive={isHeaderOccluding}
      style={[
        tailwind('absolute top-0 inset-x-0 z-10', isHeaderOccluding && occludingHeaderBorder),
        { paddingTop: top },
      ]}
    >
      <View ref={ref} style={[tailwind('px-4 pb-2'), { paddingTop: 40 }]} onLayout={onLayout}>
        <UserGreeting />
      </View>
    </DashboardBlurView>
  );
}
