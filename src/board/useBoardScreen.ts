import { createRef, useDeferredValue, useState } from 'react';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/routes';
import { selectCurrentUser } from '@/core/store/selectors';
import { openLinkedCorkel } from '@/links/openLinkedCorkel';
import { createSettingsPanelStore } from '@/panels/settings/useWallSettingsPanelPresenter';
import type { Wall } from '@/records/Wall';
import { toCompleteWall } from '@/records/toCompleteWall';
import { createPostSearchStore } from '@/panels/search/useSearchPostsModalPresenter';
import type { SurfaceHeaderHandle } from '@/surface/chrome/SurfaceHeader';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import type { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { isForeignBoard } from '@/links/boardHost';
import { ComposerBridge } from './ComposerBridge';
import { PageBridge } from './page/PageBridge';
import { PanelController } from './PanelController';
import { BoardStore, useBoardState } from './BoardStore';
import { PageUpload } from './upload/PageUpload';
import { useBoardModals } from './useBoardModals';
import { usePostModals } from './usePostModals';

export type BoardScreenProps = ScreenProps<'CorkelScreen'> & {
  /**
   * The latest record from the service. Until it has loaded, the board is rendered from the record in the route's
   * params.
   */
  loadedWall?: Wall;
  onChangeToken: (token: string) => void;
};

export type OpenBoard = ReturnType<typeof useBoardScreen>;

/** Creates the objects that stay the same while the board is open. */
function createParts(id: number, isForeign: boolean) {
  const webView = createRef<WebViewAndroid>();
  const composer = new ComposerBridge();
  const { getBottomPadding } = composer;
  const page = new PageBridge({ getView: () => webView.current, getBottomPadding });
  const boardStore = new BoardStore(id, page, isForeign);
  return {
    webView,
    header: createRef<SurfaceHeaderHandle>(),
    composer,
    page,
    boardStore,
    panels: new PanelController(boardStore),
    upload: new PageUpload({
      boardStore,
      dismissKeyboard: () => webView.current?.dismissKeyboard(),
      addPost: (url) => composer.runWhenClosed(() => page.addPost(url)),
    }),
    settings: createSettingsPanelStore(),
    search: createPostSearchStore(page.send),
  };
}

/**
 * Returns everything that belongs to an open board. The header, bars, panels and message handlers communicate only
 * through this object. Text that the user types is in the stores `settings` and `search` so that typing doesn't
 * re-render the whole board.
 */
export function useBoardScreen({ loadedWall, navigation, route, onChangeToken }: BoardScreenProps) {
  const isForeign = isForeignBoard(route.params);
  const [initialWall] = useState(() => toCompleteWall(loadedWall ?? route.params.corkel));
  const [parts] = useState(() => createParts(initialWall.id, isForeign));
  const signedInUser = useSelector(selectCurrentUser);
  const { page, boardStore, panels, composer } = parts;
  const state = useBoardState(boardStore);
  const wall = state.corkel ?? initialWall;
  const [reloadCount, setReloadCount] = useState(0);
  const [overlayColor, setOverlayColor] = useState<string>();

  const leave = () => (route.params.hardBack ? navigation.popToTop() : navigation.goBack());

  return {
    ...parts,
    wall,
    initialWall,
    state,
    /**
     * Whether the complete record has loaded. Deferred so that the page can start loading before the parts around it
     * render.
     */
    hasFullRecord: useDeferredValue(loadedWall !== undefined, false),
    /** The signed-in user, or null on a foreign host, where they have no account. */
    user: isForeign ? null : signedInUser,
    /**
     * Whether the user is signed out. Don't check `user` for this: on a foreign host, it's null for signed-in users as
     * well.
     */
    isGuest: signedInUser === null,
    /**
     * The board's URL. Prefer the URL that the user followed, because the links in a foreign host's record can point
     * anywhere.
     */
    address: route.params.url ?? wall.links.show,

    reloadCount,
    reloadPage() {
      page.handleReload();
      // Don't wait until the new page is ready: until then, the overlay's colour would cover the back button.
      setOverlayColor(undefined);
      setReloadCount((count) => count + 1);
      parts.search.getState().resendSearch();
    },
    dispatchPageState: useCorkelContext().dispatch,
    onChangeToken,
    /**
     * The colour of the web page's overlay, if it shows one. The app's header and bars are then covered with this
     * colour.
     */
    overlayColor,
    setOverlayColor,

    modals: {
      ...useBoardModals({ wall, page, leave }),
      ...usePostModals({ page, showCopyPanel: panels.showCopyPanel }),
    },

    navigation,
    leave,
    async confirmAndLeave() {
      if (await composer.confirmLeave()) leave();
    },
    openCorkelURL: (url: string) => void openLinkedCorkel({ url, hardBack: false }),
  };
}
