import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { selectToken } from '@/core/store/selectors';
import { lazyView } from '@/ui/lazyView';
import { SafeAreaView, View } from '@/ui/primitives';
import { useLoadAhead } from '@/ui/useLoadAhead';
import { useDashboardContext } from '../DashboardProvider';
import { useBeamerFeed } from '../whatsNew/useBeamerFeed';
import { FolderBoards } from './FolderBoards';
import { FromFirstOpening } from './FromFirstOpening';
import { SideBar } from './SideBar';
import { TopBar } from './TopBar';
import { useAccountForNewBoards } from './useAccountForNewBoards';

const CreatePanel = lazyView(() => import('./CreatePanel'), 'CreatePanel');
const EnterUrlModal = lazyView(() => import('@/links/EnterUrlModal'), 'EnterUrlModal');
const JoinDialog = lazyView(() => import('./JoinDialog'), 'JoinDialog');
const SearchDialog = lazyView(() => import('./SearchDialog'), 'SearchDialog');
const WhatsNewSidePanel = lazyView(
  () => import('../whatsNew/WhatsNewSidePanel'),
  'WhatsNewSidePanel',
);

const windows = {
  fetch: () =>
    Promise.all(
      [CreatePanel, EnterUrlModal, JoinDialog, SearchDialog, WhatsNewSidePanel].map((window) =>
        window.fetch(),
      ),
    ),
};

/** The dashboard of wide windows: everything side by side, and the rest in panels and dialogs. */
export function DashboardBigScreen() {
  const token = useSelector(selectToken);
  const { user } = useCurrentUser();
  const activeScreen = useDashboardContext((state) => state.activeScreen.name);
  const setActiveScreen = useDashboardContext((state) => state.setActiveScreen);
  const { refetchBeamerFeed } = useBeamerFeed();
  const [isNewsOpen, setIsNewsOpen] = useState(false);
  const [isAskingForUrl, setIsAskingForUrl] = useState(false);
  useAccountForNewBoards();
  useLoadAhead(windows);
  if (!user || !token) return null;

  const backToBoards = () => setActiveScreen({ name: 'CorkelsStack' });
  const isMaking = activeScreen === 'CreateScreen';
  const isJoining = activeScreen === 'JoinScreen';
  const isSearching = activeScreen === 'SearchScreen';

  return (
    <SafeAreaView edges={['top']} className="flex-1 flex-row-natural bg-light-ui dark:bg-dark-ui">
      <SideBar onPressWhatsNew={() => setIsNewsOpen(true)} />
      <View className="flex-1">
        <TopBar />
        <FolderBoards />
      </View>

      <FromFirstOpening isOpen={isMaking}>
        <CreatePanel visible={isMaking} onRequestClose={backToBoards} />
      </FromFirstOpening>
      <FromFirstOpening isOpen={isNewsOpen}>
        <WhatsNewSidePanel
          visible={isNewsOpen}
          onRequestClose={() => {
            setIsNewsOpen(false);
            void refetchBeamerFeed(); // what was read is no longer news
          }}
        />
      </FromFirstOpening>
      <FromFirstOpening isOpen={isJoining}>
        <JoinDialog
          visible={isJoining}
          onDismiss={backToBoards}
          onPressEnterUrl={() => setIsAskingForUrl(true)}
        />
      </FromFirstOpening>
      <FromFirstOpening isOpen={isAskingForUrl}>
        <EnterUrlModal visible={isAskingForUrl} onDismiss={() => setIsAskingForUrl(false)} />
      </FromFirstOpening>
      <FromFirstOpening isOpen={isSearching}>
        <SearchDialog visible={isSearching} onDismiss={backToBoards} />
      </FromFirstOpening>
    </SafeAreaView>
  );
}
