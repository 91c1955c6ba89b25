import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useGlobalFolder } from '@/api/accounts/useGlobalFolder';
import { useFolders } from '@/api/folders/useFolders';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { useTranslation } from '@/i18n/IntlProvider';
import { FolderList } from '../folders/FolderList';
import { NewFolderPrompt } from '../folders/NewFolderPrompt';
import { useActiveNamespace } from '../more/useActiveNamespace';
import { ListHeader } from './ListHeader';
import {
  LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
  useDashboardHeaderLayout,
  useHeaderInset,
} from './useDashboardHeaderLayout';

export function FolderListScreen() {
  const { __ } = useTranslation();
  const navigation = useNavigation<NativeStackNavigationProp<CorkelsStackParams>>();
  const tabBarHeight = useBottomTabBarHeight();
  const { activeGlobalFolder } = useDashboardNavigationState();
  const { activeGlobalFolderName } = useGlobalFolder();
  const { activeNamespaceName } = useActiveNamespace();
  const { isLoadingFolders } = useFolders();
  const { isHeaderOccluding, handleScroll } = useDashboardHeaderLayout();
  const headerSpace = useHeaderInset();
  const [isNamingFolder, setIsNamingFolder] = useState(false);

  return (
    <>
      <ListHeader
        currentRoute={activeGlobalFolderName ?? activeNamespaceName}
        previousRoute={__('Accounts')}
        trailingButtons={
          activeGlobalFolder === 'bookmarks'
            ? [
                {
                  icon: 'add-folder-outline',
                  accessibilityLabel: __('Add new folder'),
                  onPress: () => setIsNamingFolder(true),
                },
              ]
            : []
        }
        activityIndicatorVisible={isLoadingFolders}
        isHeaderOccluding={isHeaderOccluding}
      />
      <FolderList
        onPressFolder={() => navigation.navigate('CorkelListScreen')}
        onScroll={handleScroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingHorizontal: 8,
          paddingTop: headerSpace + LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
          paddingBottom: tabBarHeight,
        }}
      />
      <NewFolderPrompt visible={isNamingFolder} onDismiss={() => setIsNamingFolder(false)} />
    </>
  );
}
