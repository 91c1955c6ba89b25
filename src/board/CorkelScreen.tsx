import { Component, createRef, type ComponentProps } from 'react';
import { Animated } from 'react-native';
import { Corkel } from '@/api/boards/Corkel';
import { RNClassKit } from '@/core/native/RNClassKit';
import { RNUtils } from '@/core/native/RNUtils';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { clearRequestAccess, fetchUser, setUpdateAvailable } from '@/core/store/appActions';
import type { StoreProps } from '@/core/store/connectToStore';
import * as screens from '@/core/store/screens';
import { __ } from '@/i18n/runtime';
import { addBackListener } from '@/platform/hardwareBack';
import { outOfReach } from '@/platform/outOfReach';
import type { LibraryInfo } from '@/records/LibraryInfo';
import type { Wall } from '@/records/Wall';
import type { SurfaceHeaderHandle } from '@/surface/chrome/SurfaceHeader';
import type { Contributor } from '@/surface/corkel/corkelStore';
import type { WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import type { MenuRect, WishMenuManifest } from '@/surface/menu/WishMenuManifest';
import { lazyView } from '@/ui/lazyView';
import { OpenPanelContext } from '@/ui/legacy/PanelContainer';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import type { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { BoardComposer, renderComposer } from './BoardComposer';
import { BoardPanels } from './BoardPanels';
import { BoardPage } from './page/BoardPage';
import { pageAnswers } from './page/pageAnswers';
import { PageBridge } from './page/PageBridge';
import { webViewUrl } from './page/webViewUrl';
import { renderBar, renderDeleteDialog, renderHeader } from './renderChrome';
import { renderPanel } from './renderPanel';
import { StoredBoard } from './StoredBoard';
import { PageUpload } from './upload/PageUpload';
import { UploadProgressView } from './upload/UploadProgressView';
import { WayOut } from './WayOut';

const PostReactions = lazyView(() => import('@/post/reactions/PostReactions'), 'PostReactions');

type Route = ScreenProps<'CorkelScreen'>;

export type CorkelScreenProps = StoreProps & {
  navigation: Route['navigation'];
  route: { params: Omit<Route['route']['params'], 'corkel'> & { corkel: Wall } };
  libraryInfo: LibraryInfo | null;
  canIWrite: boolean;
  /** Whether the bar stands beside the page, and not below it. */
  isLandscape: boolean;
  isRTL: boolean;
  /** What the app covers at the bottom of the page, without the composer. */
  bottomPadding: number;
  /** Keeps the page above the keyboard. */
  webViewStyle: ComponentProps<typeof Animated.View>['style'];
  /** What somebody changes in the board's settings, before it is saved. */
  nativePreviewAttr: Pick<Wall, 'title' | 'description' | 'portrait' | 'background'> | null;
  injectedHeaders: Record<string, string>;
  onChangeToken: (token: string) => void;
  updateSurfaceState: (state: WebViewSurfaceState) => void;
  onUpdateContributorList: (contributors: Contributor[]) => void;
  /** A post's menu comes twice: at once, and again with the place of the post in the window. */
  onHandleWishMenuManifest: (manifest: WishMenuManifest, place?: MenuRect) => void;
  onRequestShowSlideshowPanel: (url: string) => void;
  onShowSettingsPanel: () => void;
  onShowReportPanel: (wallPublicKey: string, wishId?: number) => void;
  onToggleActivityPanel: () => void;
  onToggleNavigationSwipeGesture: (isEnabled: boolean) => void;
  contributorsCount: number;
  showContributorsModal: () => void;
  showUserProfile: (username: string) => void;
  isCurrentWallBookmarked: boolean;
  addWallToFavorite: (onSuccess: () => void) => void;
  showFolderListModal: () => void;
  searchPostsQuery: string;
  searchPostsVisible: boolean;
  isSearchActive: boolean;
  onToggleSearchPosts: () => void;
  onUpdateSearchPostsCount: (postCount: number) => void;
  onUpdateSearchPostsFilterState: (filters: unknown[]) => void;
};

type State = screens.CorkelScreenState & {
  /** The post whose comments are open. */
  wish: { id: number } | null;
  /** The post that is being copied or moved, as the page describes it. */
  launchManifest?: Record<string, unknown>;
  /** The post that is being rated, or was last. */
  reactingPostId: number | null;
  isReacting: boolean;
  /** The composer lies over the board. */
  isWriting: boolean;
  /** Dims the app's frame while the page shows a window of its own. */
  overlayColor?: string;
  /** Counts how often the page was loaded. */
  load: number;
  deleteWallModalVisible: boolean;
  /** What the bars take of the screen. */
  tabBarHeight: number;
  sideBarWidth: number;
};

/** A board as its web page, with the app's frame, panels and composer around it. */
export class CorkelScreen extends Component<CorkelScreenProps, State> {
  readonly page = createRef<WebViewAndroid>();
  readonly header = createRef<SurfaceHeaderHandle>();

  readonly stored = new StoredBoard(this);
  readonly panels = new BoardPanels(this);
  readonly wayOut = new WayOut(this);
  readonly composer = new BoardComposer();
  readonly pageUpload = new PageUpload(this);
  readonly bridge = new PageBridge({
    getView: () => this.page.current,
    getBottomPadding: () =>
      Math.max(this.props.bottomPadding, this.composer.handle?.getBottomPadding() ?? 0),
  });
  private readonly answers = pageAnswers(this);

  private readonly token = this.props.route.params.oauthToken ?? this.props.store.app.token;
  private isFocused = false;
  isUnmounted = false;
  private subscriptions: (() => void)[] = [];
  private stopHearingBack = () => {};

  state: State = {
    ...screens.defaultCorkelState,
    ...this.props.store.screens.corkels[this.props.route.params.corkel.id],
    corkel: this.props.route.params.corkel,
    current: this.props.route.params.corkel.id,
    wish: null,
    reactingPostId: null,
    isReacting: false,
    isWriting: false,
    load: 0,
    deleteWallModalVisible: false,
    tabBarHeight: 0,
    sideBarWidth: 0,
  };

  /** Follows what the store keeps for this board, but not while another board lies over it. */
  static getDerivedStateFromProps({ store }: CorkelScreenProps, { current }: State) {
    return (store.screens.current === current && store.screens.corkels[current]) || null;
  }

  shouldComponentUpdate() {
    return this.props.navigation.isFocused();
  }

  componentDidMount() {
    const { navigation, dispatch, store } = this.props;
    dispatch(screens.init({ corkel: this.board, user: store.app.user }));
    this.stored.updateOrAddCorkel(this.board);
    this.subscriptions = [
      navigation.addListener('focus', this.onFocus),
      navigation.addListener('blur', this.onBlur),
    ];
    if (navigation.isFocused()) this.onFocus();
    dispatch(clearRequestAccess());
    void this.stored.updateCorkel();
    RNUtils.enableKeyboardHeightTracking();
    if (store.app.updateAvailable) dispatch(setUpdateAvailable({ updateAvailable: false }));
    this.bridge.sendMessage({ message_type: 'show_post_filters' });
  }

  componentDidUpdate({ route }: CorkelScreenProps) {
    const { corkel } = this.props.route.params;
    // Somebody else may have given it another format, or the person another right.
    if (corkel !== route.params.corkel) this.stored.updateOrAddCorkel(corkel);
  }

  componentWillUnmount() {
    this.isUnmounted = true;
    this.onBlur();
    for (const unsubscribe of this.subscriptions) unsubscribe();
  }

  get board() {
    return this.state.corkel as unknown as Wall;
  }

  private onFocus = () => {
    if (this.isFocused) return;
    this.isFocused = true;
    const { dispatch, store } = this.props;
    this.stopHearingBack = addBackListener(this.wayOut.handleBackButton);
    if (store.app.token) dispatch(fetchUser());
    dispatch(screens.setCurrent(this.board.id));
    RNClassKit.startActivity(this.board);
    // What changed meanwhile was not drawn.
    this.forceUpdate();
  };

  private onBlur = () => {
    if (!this.isFocused) return;
    this.isFocused = false;
    this.stopHearingBack();
    RNClassKit.endActivity();
  };

  openCorkelURL = (url: string) =>
    void Corkel.openCorkelURL(this.props.navigation, url, RequestClass.alert);

  reloadPage = () => {
    this.bridge.restart();
    this.setState(({ load }) => ({ load: load + 1 }));
    this.bridge.sendMessage({ message_type: 'show_post_filters' });
  };

  private handleMessage = (message: any) => {
    try {
      this.answers[message?.message_type]?.(message);
    } catch (error) {
      // A page is free to send anything, and must not take the app down with it.
      console.warn('[CorkelScreen] unreadable message:', message.message_type, error);
    }
  };

  render() {
    const { injectedHeaders, webViewStyle } = this.props;
    const { isLoading, reactingPostId, isReacting, load, luminanceName, isWriting } = this.state;
    return (
      <View className="flex-1">
        <View
          accessibilityLabel="corkel.screen"
          className="flex-1 flex-row-natural"
          {...outOfReach(isWriting)}
        >
          <View className="flex-1">
            {renderHeader(this)}
            <Animated.View style={[{ flex: 1 }, webViewStyle]}>
              <BoardPage
                view={this.page}
                url={webViewUrl(this.board)}
                token={this.token}
                injectedHeaders={injectedHeaders}
                luminanceName={luminanceName}
                load={load}
                onMessage={this.handleMessage}
                onRetry={this.reloadPage}
              />
            </Animated.View>
            {isLoading && (
              <View className="absolute inset-0 items-center justify-center">
                <LoadingSpinner accessibilityLabel={__('Loading')} style={{ width: 46 }} />
              </View>
            )}
            {this.pageUpload.isShown && <UploadProgressView upload={this.pageUpload} />}
            {renderBar(this, 'below')}
          </View>
          {renderBar(this, 'beside')}
          <OpenPanelContext value={this.panels.addClosing}>{renderPanel(this)}</OpenPanelContext>
        </View>
        {renderComposer(this)}
        {reactingPostId !== null && (
          <PostReactions
            visible={isReacting}
            reactingPostId={reactingPostId}
            onRequestClose={() => this.setState({ isReacting: false })}
          />
        )}
        {renderDeleteDialog(this)}
      </View>
    );
  }
}
