/*
 * Renders the share screen as one of several views: an error when offline or signed out, the
 * progress once a board is picked, and otherwise the list of boards. The query is held here, feeds
 * the search hook, and comes back from `SelectView` through `onSearch`. All hooks run before the
 * first early return, because React needs the same hooks in each render.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { selectCurrentUser, selectToken } from '@/core/store/selectors';
import { useIsAppActive } from '@/platform/appState';
import { close, isInFront } from '@/platform/shareExtension';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { Shield } from '@/ui/dialogs/fingerShield';
import { WindowBars } from '@/ui/headers/WindowBars';
import { SafeAreaView } from '@/ui/primitives';
import { useIsConnected } from '@/ui/status/useIsConnected';
import { useRecents, useWallSearch } from './boards';
import { ErrorView } from './ErrorView';
import { SelectView } from './SelectView';
import { UploadingView } from './UploadingView';
import { useSharing } from './useSharing';

/** Begins anew for whoever signs in while it is open: what one person has picked is nothing to the next. */
export function AndroidShareExtension() {
  // Serves as the key of `Sharing`. A new value makes React mount it afresh, which drops the query
  // and the state of its hooks.
  const person = useSelector((state: RootState) => state.person);
  return (
    <SafeAreaView className="flex-1 bg-light-ui dark:bg-dark-ui">
      <WindowBars />
      <Sharing key={person} />
    </SafeAreaView>
  );
}

function Sharing() {
  const user = useSelector(selectCurrentUser);
  const token = useSelector(selectToken);
  const isOffline = useIsConnected() === false; // one that cannot tell may be online
  const [query, setQuery] = useState('');
  const recents = useRecents(user);
  const search = useWallSearch(user, query);
  const { pickedWall, numberOfPosts, totalProgress, selectWall, isJustBack } = useSharing(token);

  // Whoever comes back from the main app has left its screens there, which hear the same button.
  const isAppActive = useIsAppActive();
  // Returning true marks the press as handled, and false leaves it to others, such as the main app
  // when that is in front. The order matters: during an upload the press is swallowed, so it
  // neither clears the query nor closes the screen. Otherwise the first press clears a query and
  // the next one closes.
  useHardwareBack(() => {
    if (!isInFront()) return false;
    if (pickedWall) return true;
    if (query) setQuery('');
    else close();
    return true;
  }, isAppActive);

  // Only the view changes here. `Sharing` stays mounted, so the query and the picked board are
  // still there when the connection returns.
  if (isOffline) return <ErrorView type="no-internet" onClose={close} />;
  if (!user || !token) return <ErrorView type="not-logged-in" onClose={close} />;
  // An empty title also falls back to the general name.
  if (pickedWall) {
    return (
      <UploadingView
        wallName={pickedWall.title || 'Corkel'}
        numberOfFiles={numberOfPosts}
        uploadPercent={totalProgress}
      />
    );
  }
  // `isSearching` follows the query and not the results, so a search without hits still counts as
  // a search. The shield comes after `SelectView` in order to lie on top of it.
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
      {isJustBack && <Shield style={StyleSheet.absoluteFill} />}
    </>
  );
}
