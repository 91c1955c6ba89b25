import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { selectToken } from '@/core/store/selectors';
import { LazyMount } from '@/ui/LazyMount';
import { lazyView } from '@/ui/lazyView';
import { SafeAreaView, View } from '@/ui/primitives';
import { usePreload } from '@/ui/usePreload';
import { useDashboardContext } from '../DashboardProvider';
import { useBeamerFeed } from '../whatsNew/useBeamerFeed';
import { FolderBrowser } from './FolderBrowser';
import { SideBar } from './SideBar';
import { TopBar } from './TopBar';
import { usePreselectNamespace } from './usePreselectNamespace';

const CreateBoardPanel = lazyView(() => import('./CreateBoardPanel'), 'CreateBoardPanel');
const EnterUrlModal = lazyView(() => import('@/links/EnterUrlModal'), 'EnterUrlModal');
const JoinDialog = lazyView(() => import('./JoinDialog'), 'JoinDialog');
const SearchDialog = lazyView(() => import('./SearchDialog'), 'SearchDialog');
const WhatsNewSidePanel = lazyView(
  () => import('../whatsNew/WhatsNewSidePanel'),
  'WhatsNewSidePanel',
);

/**
 * The dashboard for wide windows. Accounts, folders and boards are side by side. Everything else opens in panels and
 * dialogs.
 */
export function DashboardBigScreen() {
  const token = useSelector(selectToken);
  const { user } = useCurrentUser();
  const activeScreen = useDashboardContext((state) => state.activeScreen.name);
  const setActiveScreen = useDashboardContext((state) => state.setActiveScreen);
  const { refetchBeamerFeed } = useBeamerFeed();
  const [isNewsOpen, setIsNewsOpen] = useState(false);
  const [isAskingForUrl, setIsAskingForUrl] = useState(false);
  usePreselectNamespace();
  usePreload(CreateBoardPanel);
  usePreload(EnterUrlModal);
  usePreload(JoinDialog);
  usePreload(SearchDialog);
  usePreload(WhatsNewSidePanel);
  if (!user || !token) return null;

  const showBoards = () => setActiveScreen({ name: 'CorkelsStack' });
  const isCreating = activeScreen === 'CreateScreen';
  const isJoining = activeScreen === 'JoinScreen';
  const isSearching = activeScreen === 'SearchScreen';

  return (
    <SafeAreaView edges={['top']} className="flex-1 flex-row-natural bg-light-ui dark:bg-dark-ui">
      <SideBar onPressWhatsNew={() => setIsNewsOpen(true)} />
      <View className="flex-1">
        <TopBar />
        <FolderBrowser />
      </View>

      <LazyMount isOpen={isCreating}>
        <CreateBoardPanel visible={isCreating} onRequestClose={showBoards} />
      </LazyMount>
      <LazyMount isOpen={isNewsOpen}>
        <WhatsNewSidePanel
          visible={isNewsOpen}
          onRequestClose={() => {
            setIsNewsOpen(false);
            void refetchBeamerFeed(); // updates the number of unread announcements
          }}
        />
      </LazyMount>
      <LazyMount isOpen={isJoining}>
        <JoinDialog
          visible={isJoining}
          onDismiss={showBoards}
          onPressEnterUrl={() => setIsAskingForUrl(true)}
        />
      </LazyMount>
      <LazyMount isOpen={isAskingForUrl}>
        <EnterUrlModal visible={isAskingForUrl} onDismiss={() => setIsAskingForUrl(false)} />
      </LazyMount>
      <LazyMount isOpen={isSearching}>
        <SearchDialog visible={isSearching} onDismiss={showBoards} />
      </LazyMount>
    </SafeAreaView>
  );
}
