import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { selectCurrentUser, selectToken } from '@/core/store/selectors';
import { useIsAppActive } from '@/platform/appState';
import { close, isShareScreenFocused } from '@/platform/shareExtension';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { TouchBlocker } from '@/ui/dialogs/doubleTapGuard';
import { WindowSystemBars } from '@/ui/headers/WindowSystemBars';
import { SafeAreaView } from '@/ui/primitives';
import { useIsConnected } from '@/ui/status/useIsConnected';
import { useRecents, useWallSearch } from './boards';
import { ErrorView } from './ErrorView';
import { SelectView } from './SelectView';
import { UploadingView } from './UploadingView';
import { useShareToBoard } from './useShareToBoard';

/** Remounts the content when another user signs in so that they don't see the previous user's choices. */
export function AndroidShareExtension() {
  const userChangeCount = useSelector((state: RootState) => state.userChangeCount);
  return (
    <SafeAreaView className="flex-1 bg-light-ui dark:bg-dark-ui">
      <WindowSystemBars />
      <ShareContent key={userChangeCount} />
    </SafeAreaView>
  );
}

function ShareContent() {
  const user = useSelector(selectCurrentUser);
  const token = useSelector(selectToken);
  const isOffline = useIsConnected() === false; // unknown counts as online
  const [query, setQuery] = useState('');
  const recents = useRecents(user);
  const search = useWallSearch(user, query);
  const { pickedWall, numberOfPosts, totalProgress, selectWall, areTapsBlocked } =
    useShareToBoard(token);

  // The newest back button listener is called first. Add this one again whenever the app becomes active, because the
  // main app may have added listeners in the meantime.
  const isAppActive = useIsAppActive();
  useHardwareBack(() => {
    if (!isShareScreenFocused()) return false;
    if (pickedWall) return true;
    if (query) setQuery('');
    else close();
    return true;
  }, isAppActive);

  if (isOffline) return <ErrorView type="no-internet" onClose={close} />;
  if (!user || !token) return <ErrorView type="not-logged-in" onClose={close} />;
  if (pickedWall) {
    return (
      <UploadingView
        wallName={pickedWall.title || 'Corkel'}
        numberOfFiles={numberOfPosts}
        uploadPercent={totalProgress}
      />
    );
  }
  return (
    <>
      <SelectView
        searchResults={search.searchResults}
        recentWalls={recents.recentWalls}
        isSearching={query !== ''}
        isLoading={search.isLoading || recents.isLoading}
        query={query}
        onSearch={setQuery}
        onReloadSearch={search.searchAgain}
        selectWall={selectWall}
      />
      {areTapsBlocked && <TouchBlocker style={StyleSheet.absoluteFill} />}
    </>
  );
}
