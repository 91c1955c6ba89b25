import {
  useDeferredValue,
  useEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
  type RefAttributes,
} from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUserCapabilities } from '@/api/capabilities/useUserCapabilities';
import { AppVersion } from '@/core/AppVersion';
import { useActivatorCorkelTrigger } from '@/core/devMode';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useLayout } from '@/core/layout/useLayout';
import type { ScreenProps } from '@/core/navigation/routes';
import type { BoardRecord } from '@/core/store/appState';
import { connectToStore, type StoreProps } from '@/core/store/connectToStore';
import { useLocale } from '@/i18n/IntlProvider';
import { outOfReach } from '@/platform/outOfReach';
import type { DashboardWall } from '@/records/DashboardWall';
import type { Wall } from '@/records/Wall';
import { useContributorsModalPresenter } from '@/surface/contributors/useContributorsModalPresenter';
import { SurfaceContributorsModal } from '@/surface/contributors/SurfaceContributorsModal';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import {
  corkelReducer,
  initialCorkelState,
  updateActiveContributors,
  updateWebViewSurfaceState,
} from '@/surface/corkel/corkelStore';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { FolderListModal } from '@/sheets/FolderListModal';
import { View } from '@/ui/primitives';
import { CorkelScreen, type CorkelScreenProps } from './CorkelScreen';
import {
  ActivityPanelContainer,
  ReportPanel,
  SlideshowPanel,
  SurfaceSearchPostsContainer,
  useSearchPostsModalPresenter,
  useWallSettingsPanelPresenter,
  WallSettingsPanel,
  WishMenuModal,
} from './laterPanels';
import { OpeningBoard } from './OpeningBoard';
import { ExpandedPost } from './ExpandedPost';
import { useFolderListModalPresenter } from './useFolderListModalPresenter';
import { usePostOverlays } from './usePostOverlays';
import { SurfaceBackground } from './SurfaceBackground';

type CorkelScreenContainerProps = ScreenProps<'CorkelScreen'> & {
  onChangeToken: (token: string) => void;
};

/** Only the page's screen follows the whole store: what lies around it is not drawn again with each change. */
const ConnectedScreen = connectToStore<
  Omit<CorkelScreenProps, keyof StoreProps> & RefAttributes<CorkelScreen>
>(CorkelScreen);

/** Lays a board's page over its wallpaper and the app's windows over the page, and keeps what the page tells. */
export function CorkelScreenContainer(props: CorkelScreenContainerProps) {
  const { navigation, route } = props;
  const { corkel, shouldOpenPostComposerOnMount } = route.params;
  const { wall, library = null } = useSurfaceContext().state;
  const { rtl } = useLocale();
  const { isTablet, isLandscape } = useLayout();
  const insets = useSafeAreaInsets();
  const isWide = isTablet && isLandscape;

  const screen = useRef<CorkelScreen>(null);
  const [state, dispatch] = useReducer(corkelReducer, initialCorkelState);
  const context = useMemo(() => ({ ...state, dispatch }), [state]);

  const { capabilityHeaders } = useUserCapabilities();
  const injectedHeaders = useMemo(
    () => ({ 'KV-Mobile-Version': AppVersion.current.toString(), ...capabilityHeaders }),
    [capabilityHeaders],
  );

  const [gestureEnabled, setGestureEnabled] = useState(true);
  useEffect(() => navigation.setOptions({ gestureEnabled }), [navigation, gestureEnabled]);

  useActivatorCorkelTrigger(corkel.id);

  const tellPage = (message_type: string, fields: object = {}) =>
    screen.current?.sendMessage({ message_type, ...fields });
  const posts = usePostOverlays({
    screen,
    wall,
    surfaceState: state.webViewSurfaceState,
    dispatch,
  });
  const { listProps, isCurrentWallBookmarked, addWallToFavorite } = useFolderListModalPresenter({
    wallId: corkel.id,
  });
  const contributors = useContributorsModalPresenter({
    wallId: corkel.id,
    builderId: wall?.builder.id,
  });
  const settings = useWallSettingsPanelPresenter({
    wall,
    onUpdatePreviewWall: (board) => screen.current?.updateSettingsPreview(board),
    onCommitChanges: (board) => screen.current?.saveSettings(board),
    onBeginPreviewSettings: () => screen.current?.beginSettingsPreview(),
    onEndPreviewSettings: () => screen.current?.endSettingsPreview(),
  });
  const search = useSearchPostsModalPresenter({
    updateSearchTerm: (searchTerm) => tellPage('update_search_term', { payload: { searchTerm } }),
  });

  const [isActivityVisible, setIsActivityVisible] = useState(false);
  const postOfActivity = useRef<number>(undefined);
  function showPostOfActivity() {
    if (postOfActivity.current === undefined) return;
    tellPage('set_expanded_post_id', { payload: { post_id: postOfActivity.current } });
    postOfActivity.current = undefined;
  }

  // The keyboard covers the bottom inset, too.
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [insets.bottom, insets.bottom + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });

  const { previewWall } = settings;
  const isBoardKnown = Boolean(wall && previewWall);
  useEffect(() => {
    if (isBoardKnown && shouldOpenPostComposerOnMount) screen.current?.startNewPost();
  }, [isBoardKnown, shouldOpenPostComposerOnMount]);
  /** The windows over the page are shut at first: they are drawn after it. */
  const isPageDrawn = useDeferredValue(isBoardKnown, false);

  return (
    <CorkelContext value={context}>
      <View className="flex-1 bg-black">
        <View
          className="flex-1 overflow-hidden rounded-t-2.5xl"
          style={{
            marginTop: isWide ? insets.top : 0,
            backgroundColor: previewOf(corkel).dominantColor,
          }}
        >
          {!(wall && previewWall) ? (
            <OpeningBoard {...previewOf(corkel)} onPressBack={navigation.goBack} />
          ) : (
            <>
              <SurfaceBackground
                fill={previewWall.background.fill}
                url={previewWall.background.url}
                isBlurred={isBlurred(previewWall.background) || isBlurred(wall.background)}
              />
              <View className="flex-1" {...outOfReach(posts.expandedPostProps.visible)}>
                <ConnectedScreen
                  {...props}
                  ref={screen}
                  route={{ params: { ...route.params, corkel: wall } }}
                  nativePreviewAttr={previewWall}
                  libraryInfo={library}
                  canIWrite={state.webViewSurfaceState.canIWrite}
                  isLandscape={isLandscape}
                  isRTL={rtl}
                  bottomPadding={isWide ? insets.bottom : 0}
                  webViewStyle={{ paddingBottom }}
                  injectedHeaders={injectedHeaders}
                  updateSurfaceState={(surfaceState) =>
                    dispatch(updateWebViewSurfaceState({ surfaceState }))
                  }
                  onUpdateContributorList={(active) =>
                    dispatch(updateActiveContributors({ contributors: active }))
                  }
                  onToggleNavigationSwipeGesture={setGestureEnabled}
                  onHandleWishMenuManifest={posts.showMenu}
                  onRequestShowSlideshowPanel={posts.showSlideshow}
                  onShowReportPanel={posts.showReportPanel}
                  onShowSettingsPanel={settings.showSettingsPanel}
                  onToggleActivityPanel={() => setIsActivityVisible((isVisible) => !isVisible)}
                  contributorsCount={contributors.contributors.length}
                  showContributorsModal={() => contributors.setVisible(true)}
                  showUserProfile={contributors.showUserProfile}
                  isCurrentWallBookmarked={isCurrentWallBookmarked}
                  addWallToFavorite={addWallToFavorite}
                  showFolderListModal={() => listProps.setVisible(true)}
                  searchPostsQuery={search.query}
                  searchPostsVisible={search.visible}
                  isSearchActive={search.isSearchActive}
                  onToggleSearchPosts={search.showSearchPostsModal}
                  onUpdateSearchPostsCount={search.handlePostCountChange}
                  onUpdateSearchPostsFilterState={search.handlePostFilterChange}
                />
              </View>
              {isPageDrawn && (
                <>
                  <FolderListModal {...listProps} />
                  <SurfaceContributorsModal {...contributors} />
                  <ExpandedPost {...posts.expandedPostProps} />
                  <WishMenuModal {...posts.menuProps} />
                  <WallSettingsPanel
                    visible={settings.visible}
                    onRequestClose={settings.onRequestClose}
                    wall={wall}
                    previewWall={previewWall}
                  />
                  <ActivityPanelContainer
                    visible={isActivityVisible}
                    onRequestClose={() => setIsActivityVisible(false)}
                    onPressActivity={({ wishId }) => {
                      postOfActivity.current = wishId;
                      setIsActivityVisible(false);
                    }}
                    onDismiss={showPostOfActivity}
                  />
                  <SlideshowPanel {...posts.slideshowProps} />
                  <ReportPanel {...posts.reportProps} />
                  <SurfaceSearchPostsContainer
                    query={search.query}
                    visible={search.visible}
                    isFiltersActive={search.isFiltersActive}
                    isSearchActive={search.isSearchActive}
                    luminanceName={wall.background.luminance_name === 'dark' ? 'dark' : 'light'}
                    onRequestClose={search.onRequestClose}
                    onPressFilter={() => tellPage('show_post_filters')}
                    onPressFilterOption={(option) =>
                      tellPage('update_post_filter', { payload: option })
                    }
                    onResetFilter={(group) =>
                      tellPage('reset_post_filters', { payload: { group } })
                    }
                  />
                </>
              )}
            </>
          )}
        </View>
      </View>
    </CorkelContext>
  );
}

/** What is known of a board before it has come, so that its screen begins with it. */
function previewOf(board: BoardRecord) {
  const { title, background } = board as Partial<Wall | DashboardWall>;
  if (!background) return { title, dominantColor: 'transparent' };
  return 'dominantColorAsRgb' in background
    ? {
        title,
        luminanceName: background.luminanceName,
        dominantColor: background.dominantColorAsRgb,
      }
    : {
        title,
        luminanceName: background.luminance_name,
        dominantColor: background.dominant_color_as_rgb,
      };
}

const isBlurred = ({ effect, effects }: Wall['background']) =>
  effect === 'blur' || effects.includes('blur');
