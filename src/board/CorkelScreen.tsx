import { Component, createRef, type ComponentProps } from 'react';
import { Animated } from 'react-native';
import { Corkel } from '@/api/boards/Corkel';
import { isForeignBoard } from '@/api/boards/rights';
import type { PostModalHandle } from '@/composer/PostModal';
import type { PostAttributes } from '@/composer/store/PostModalState';
import { RNClassKit } from '@/core/native/RNClassKit';
import { RNUtils } from '@/core/native/RNUtils';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import {
  addCreatedCorkel,
  clearRequestAccess,
  fetchUser,
  setUpdateAvailable,
  updateCorkel,
} from '@/core/store/appActions';
import type { BoardRecord } from '@/core/store/appState';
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
import { renderBar, renderDeleteDialog, renderHeader } from './renderChrome';
import { renderPanel } from './renderPanel';
import { PageUpload } from './upload/PageUpload';
import { UploadProgressView } from './upload/UploadProgressView';
import { PostModal, WishDraftContainer } from './laterPanels';
import { BoardPage } from './page/BoardPage';
import { pageAnswers } from './page/pageAnswers';
import { PageBridge } from './page/PageBridge';
import { webViewUrl } from './page/webViewUrl';

const { ScreenPanel } = screens;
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
  private composer: PostModalHandle | null = null;
  /** The page may name it before the composer is there. */
  private postToEdit?: PostAttributes;
  readonly header = createRef<SurfaceHeaderHandle>();
  readonly bridge = new PageBridge({
    getView: () => this.page.current,
    getBottomPadding: () =>
      Math.max(this.props.bottomPadding, this.composer?.getBottomPadding() ?? 0),
  });
  private readonly token = this.props.route.params.oauthToken ?? this.props.store.app.token;
  postToExpand = this.props.route.params.postToExpand;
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
    this.updateOrAddCorkel(this.board);
    this.subscriptions = [
      navigation.addListener('focus', this.onFocus),
      navigation.addListener('blur', this.onBlur),
    ];
    if (navigation.isFocused()) this.onFocus();
    dispatch(clearRequestAccess());
    void this.updateCorkel();
    RNUtils.enableKeyboardHeightTracking();
    if (store.app.updateAvailable) dispatch(setUpdateAvailable({ updateAvailable: false }));
    this.sendMessage({ message_type: 'show_post_filters' });
  }

  componentWillUnmount() {
    this.isUnmounted = true;
    this.onBlur();
    for (const unsubscribe of this.subscriptions) unsubscribe();
  }

  get board() {
    return this.state.corkel as unknown as Wall;
  }

  private get isUploadShown() {
    return this.state.isUploading && this.state.showUploadView;
  }

  private onFocus = () => {
    if (this.isFocused) return;
    this.isFocused = true;
    this.stopHearingBack = addBackListener(this.handleBackButton);
    this.props.dispatch(fetchUser());
    this.props.dispatch(screens.setCurrent(this.board.id));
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

  // The board

  /** Changes what the store keeps for this board, whichever is the current one by now. */
  setBoardState = (fields: Partial<screens.CorkelScreenState>) =>
    this.props.dispatch(screens.internalUpdate({ ...fields, current: this.state.current }));

  /** Fetches the board again. Without a refresh of the page, the page hears of it with the next fetch. */
  updateCorkel = async (refreshPage = true, delay = 500, before?: () => void) => {
    await new Promise((resolve) => setTimeout(resolve, delay));
    before?.();
    if (this.isUnmounted) return;
    try {
      const corkel = await RequestClass.getCorkel(this.board.links.permanent);
      if (this.isUnmounted || !corkel.id) return;
      if (refreshPage) this.sendMessage({ message_type: 'refresh_corkel' });
      else void this.updateCorkel();
      this.updateOrAddCorkel(corkel);
    } catch (error) {
      console.warn('[CorkelScreen] Updating error:', error);
    }
  };

  private updateOrAddCorkel(corkel: BoardRecord) {
    const { dispatch, store } = this.props;
    const { user } = store.app;
    if (!user?.id) return;
    dispatch(screens.update({ corkel, user }));
    if (isForeignBoard(corkel)) return;
    dispatch(updateCorkel({ corkel }));
    if ((corkel as unknown as Wall).builder.id === user.id) {
      dispatch(addCreatedCorkel({ created: corkel }));
    }
  }

  openCorkelURL = (url: string) =>
    void Corkel.openCorkelURL(this.props.navigation, url, RequestClass.alert);

  // The page

  sendMessage = this.bridge.sendMessage;
  executeJavascript = (script: string) => this.page.current?.executeJavascript(script);
  startNewPost = () => this.bridge.nativeDispatch('startNewPost', {});
  resumeEditingPost = (postCid: string) =>
    this.bridge.nativeDispatch('startEditingPost', { postCid });

  editPost = (post: PostAttributes) => {
    if (this.composer) this.composer.beginEditingPost(post);
    else this.postToEdit = post;
  };
  private setComposer = (composer: PostModalHandle | null) => {
    this.composer = composer;
    if (!composer || !this.postToEdit) return;
    composer.beginEditingPost(this.postToEdit);
    this.postToEdit = undefined;
  };

  beginSettingsPreview = () =>
    this.bridge.dispatchStateAction('settings/startWallAttributesPreview');
  endSettingsPreview = () => this.bridge.dispatchStateAction('settings/stopWallAttributesPreview');
  updateSettingsPreview = (board: Wall) =>
    this.bridge.dispatchStateAction('settings/updatePreviewAttributes', board);
  saveSettings = (board: Wall) => this.bridge.dispatchStateAction('settings/saveSettings', board);

  reloadPage = () => {
    this.bridge.restart();
    this.setState(({ load }) => ({ load: load + 1 }));
    this.sendMessage({ message_type: 'show_post_filters' });
  };

  readonly pageUpload = new PageUpload(this);
  private readonly answers = pageAnswers(this);
  private handleMessage = (message: any) => {
    try {
      this.answers[message?.message_type]?.(message);
    } catch (error) {
      // A page is free to send anything, and must not take the app down with it.
      console.warn('[CorkelScreen] unreadable message:', message.message_type, error);
    }
  };

  // The panels

  /** Opens a panel in place of the open one. Asked for the open one, it closes that. */
  toggle = (panel: screens.ScreenPanel = null, fields: Partial<screens.CorkelScreenState> = {}) =>
    this.setBoardState(
      panel === this.state.panel || !panel ? { panel: null } : { panel, ...fields },
    );
  closePanel = () => this.toggle();

  /** How the panels in older frames close, the topmost last: each may ask first what becomes of unsaved changes. */
  private panelClosings: (() => void)[] = [];
  private addPanelClosing = (close: () => void) => {
    this.panelClosings.push(close);
    return () => {
      this.panelClosings = this.panelClosings.filter((other) => other !== close);
    };
  };

  showPhoto = ({ url }: { url?: string }) => {
    if (url) this.toggle(ScreenPanel.MEDIA, { mediaPlayerData: { url } });
    else void RequestClass.alert(__('Failed opening media url: %{url}', { url: '' }));
  };

  /** Opens the panel that copies or moves a post. */
  setEditPost = (manifest?: Record<string, unknown>) => {
    if (!manifest) return;
    this.setState({ launchManifest: manifest });
    this.toggle(ScreenPanel.EDIT);
  };

  // The way out

  close = () => {
    const { navigation, route } = this.props;
    if (route.params.hardBack) navigation.popToTop();
    else navigation.goBack();
  };

  onHeaderBackPress = async () => {
    if (await this.mayLoseChanges()) this.close();
  };

  private handleBackButton = () => {
    if (this.composer?.checkIfHasChanges()) void this.onHeaderBackPress();
    else if (this.state.panel) (this.panelClosings.at(-1) ?? this.closePanel)();
    else if (this.isUploadShown) this.pageUpload.close();
    else this.close();
    return true;
  };

  private async mayLoseChanges() {
    const { composer } = this;
    return !composer?.checkIfHasChanges() || (await composer.confirmUnsavedChanges()) !== 'keep';
  }

  render() {
    const { canIWrite, injectedHeaders, webViewStyle, isLandscape, isRTL } = this.props;
    const { isLoading, reactingPostId, isReacting, load, luminanceName, overlayColor } = this.state;
    const { tabBarHeight, sideBarWidth, isWriting } = this.state;
    const { board } = this;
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
                url={webViewUrl(board)}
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
            {this.isUploadShown && <UploadProgressView upload={this.pageUpload} />}
            {renderBar(this, 'below')}
          </View>
          {renderBar(this, 'beside')}
          <OpenPanelContext value={this.addPanelClosing}>{renderPanel(this)}</OpenPanelContext>
        </View>
        {canIWrite && (
          <PostModal
            ref={this.setComposer}
            corkel={board}
            setBottomPadding={(new_padding) =>
              this.sendMessage({ message_type: 'update_shelf_section_bottom_padding', new_padding })
            }
            onSavePost={(post) => this.bridge.nativeDispatch('savePost', post)}
            onResumeEditingPost={this.resumeEditingPost}
            onEndEditingPost={() => this.bridge.nativeDispatch('stopEditingPost', {})}
            onUpdateVisibility={(visibility) => {
              this.setState({ isWriting: visibility === 'visible' });
              this.props.onToggleNavigationSwipeGesture(visibility === 'dismissed');
            }}
            contentInsets={{
              [isRTL ? 'left' : 'right']: isLandscape ? sideBarWidth : 0,
              bottom: isLandscape || overlayColor ? 0 : tabBarHeight,
            }}
            renderPostDrafts={(sheet) => <WishDraftContainer {...sheet} />}
          />
        )}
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
