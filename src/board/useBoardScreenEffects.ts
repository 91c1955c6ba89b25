import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useScreenBack } from '@/core/navigation/useScreenBack';
import { RNClassKit } from '@/core/native/RNClassKit';
import { RNUtils } from '@/core/native/RNUtils';
import { fetchUser, setUpdateAvailable } from '@/core/store/appActions';
import { setCurrent } from '@/core/store/screensSlice';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { getStore } from '@/core/store/store';
import { isForeignBoard } from '@/links/boardHost';
import { saveBoardUrlForRestart } from '@/platform/savedBoardUrl';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { emptyWebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import type { OpenBoard, BoardScreenProps } from './useBoardScreen';

export function useBoardScreenEffects(board: OpenBoard, { loadedWall, route }: BoardScreenProps) {
  const { boardStore, wall, initialWall, page, panels, composer, upload, state, address } = board;
  const isFocused = useIsScreenFocused();

  const startVisit = useEffectEvent(() => {
    const { dispatch, getState } = getStore();
    const { updateAvailable } = getState().app;
    if (updateAvailable) dispatch(setUpdateAvailable({ updateAvailable: false }));
    RNUtils.enableKeyboardHeightTracking();
    page.send('show_post_filters');
    if (route.params.shouldOpenPostComposerOnMount) {
      composer.setNextSection(route.params.sectionId);
      page.startNewPost();
    }
    void boardStore.refetch();
  });
  const client = useApiClient();
  useLayoutEffect(() => boardStore.setClient(client), [boardStore, client]);
  // Use a layout effect so that the state of the last visit is never visible.
  useLayoutEffect(() => {
    const leave = boardStore.visit(initialWall);
    startVisit();
    return leave;
  }, [boardStore, initialWall]);
  useEffect(() => upload.cancel, [upload]);

  // Save the new record, because the board's format or the user's rights may have changed since the last visit.
  useEffect(() => {
    if (loadedWall) boardStore.saveRecord(loadedWall);
  }, [boardStore, loadedWall]);

  // If the board was opened from a link to a post, ask the page to expand it. The page can only do this after it has
  // reported its state.
  const hasPageState = useCorkelContext().webViewSurfaceState !== emptyWebViewSurfaceState;
  const { postToExpand } = route.params;
  useEffect(() => {
    if (hasPageState && postToExpand !== undefined) {
      page.send('set_expanded_post_id', { post_id: postToExpand });
    }
  }, [hasPageState, postToExpand, page]);

  const handleFocus = useEffectEvent(() => {
    const { dispatch, getState } = getStore();
    if (getState().app.token) dispatch(fetchUser({ isQuiet: true }));
    dispatch(setCurrent(boardStore.id));
    RNClassKit.startActivity(board.wall);
  });
  useEffect(() => {
    if (!isFocused) return;
    handleFocus();
    return RNClassKit.endActivity;
  }, [isFocused]);

  // The URL to reopen if Android ends the app. Don't use the URL that opened the board: it may point to a post, which
  // would open on top of the user's unfinished text. The permanent URL stays valid even if the owner changes the
  // board's URL.
  const urlToReopen = isForeignBoard(route.params) ? address : wall.links.permanent;
  useEffect(
    () => (isFocused ? saveBoardUrlForRestart(urlToReopen) : undefined),
    [isFocused, urlToReopen],
  );

  /** The back button closes an open panel or the upload progress before it closes the board. */
  useScreenBack(() => {
    if (composer.hasChanges()) void board.confirmAndLeave();
    else if (board.hasFullRecord && state.panel) panels.closeTopmost();
    else if (upload.isShown) upload.close();
    else board.leave();
  });
}
