import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useGlobalFolder } from '@/api/accounts/useGlobalFolder';
import { BIG_DASHBOARD_FOLDER_LIST_WIDTH } from '@/core/layout/dashboardLayout';
import { TitleSpinner } from '@/ui/headers/TitleSpinner';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { DashboardWallsContainer } from '../boards/DashboardWallsContainer';
import { useDashboardWallsFilters } from '../boards/useDashboardWallsFilters';
import { FolderList } from '../folders/FolderList';
import { SortingButtonList } from '../join/SortingButtonList';
import { useActiveNamespace } from '../more/useActiveNamespace';
import { useActiveFolderTitle } from './useActiveFolderTitle';

/** Shows the open account's folders, with the open folder's boards beside them. */
export function FolderBrowser() {
  const tailwind = useTailwind();
  const { bottom } = useSafeAreaInsets();
  const { activeGlobalFolder } = useDashboardNavigationState();
  const { activeGlobalFolderName } = useGlobalFolder();
  const { activeNamespaceName } = useActiveNamespace();
  const title = useActiveFolderTitle();
  const { walls = [], isFetchingWalls } = useDashboardWallsFilters();
  const hasFolders = activeGlobalFolder !== 'combined_recents';

  return (
    <View className="flex-1 flex-row-natural">
      {hasFolders && (
        <View style={{ width: BIG_DASHBOARD_FOLDER_LIST_WIDTH }}>
          <FolderList
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[tailwind('ps-2'), { paddingBottom: bottom }]}
          />
        </View>
      )}
      <View className="flex-1">
        <View className="px-6 pb-3 flex-row-natural flex-wrap items-end justify-between">
          <View className="flex-shrink max-w-full">
            {hasFolders && (
              <AppText variant="body-sm" numberOfLines={1} className={secondaryTextClass}>
                {activeGlobalFolderName ?? activeNamespaceName}
              </AppText>
            )}
            <View className="flex-row-natural items-center">
              <AppText
                variant="heading-1"
                accessibilityRole="header"
                numberOfLines={1}
                className="flex-shrink"
              >
                {title}
              </AppText>
              <TitleSpinner visible={isFetchingWalls} />
            </View>
          </View>
          {walls.length > 1 && <SortingButtonList />}
        </View>
        <DashboardWallsContainer
          contentContainerStyle={{ paddingBottom: bottom, paddingHorizontal: 24 }}
        />
      </View>
    </View>
  );
}
