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
import { connectToStore, type StoreProps } from '@/core/store/connectToStore';
import { useLocale } from '@/i18n/IntlProvider';
import { outOfReach } from '@/platform/outOfReach';
import type { Wall } from '@/records/Wall';
import { getPreviewMetadata, getWallPreviewMetadata } from '@/records/WallPreviewMetadata';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import {
  corkelReducer,
  initialCorkelState,
  updateActiveContributors,
  updateWebViewSurfaceState,
} from '@/surface/corkel/corkelStore';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { View } from '@/ui/primitives';
import { BoardWindows } from './BoardWindows';
import { CorkelScreen, type CorkelScreenProps } from './CorkelScreen';
import { OpeningBoard } from './OpeningBoard';
import { SurfaceBackground } from './SurfaceBackground';
import { useBoardWindows } from './useBoardWindows';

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
  const { webViewSurfaceState: surfaceState } = state;
  const windows = useBoardWindows({ screen, wallId: corkel.id, wall, surfaceState, dispatch });
  const { posts, folders, contributors, settings, search, activity } = windows;
  const { previewWall } = settings;

  const { capabilityHeaders } = useUserCapabilities();
  const injectedHeaders = useMemo(
    () => ({ 'KV-Mobile-Version': AppVersion.current.toString(), ...capabilityHeaders }),
    [capabilityHeaders],
  );

  const [gestureEnabled, setGestureEnabled] = useState(true);
  useEffect(() => navigation.setOptions({ gestureEnabled }), [navigation, gestureEnabled]);

  useActivatorCorkelTrigger(corkel.id);

  // The keyboard covers the bottom inset, too.
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [insets.bottom, insets.bottom + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });

  const isBoardKnown = Boolean(wall && previewWall);
  useEffect(() => {
    if (isBoardKnown && shouldOpenPostComposerOnMount) screen.current?.bridge.startNewPost();
  }, [isBoardKnown, shouldOpenPostComposerOnMount]);
  /** The windows over the page are shut at first: they are drawn after it. */
  const isPageDrawn = useDeferredValue(isBoardKnown, false);

  const opening = getPreviewMetadata(corkel as Partial<Wall>);
  return (
    <CorkelContext value={context}>
      <View className="flex-1 bg-black">
        <View
          className="flex-1 overflow-hidden rounded-t-2.5xl"
          style={{
            marginTop: isWide ? insets.top : 0,
            backgroundColor: opening?.backgroundColor ?? 'transparent',
          }}
        >
          {!(wall && previewWall) ? (
            <OpeningBoard {...opening} onPressBack={navigation.goBack} />
          ) : (
            <>
              <SurfaceBackground
                fill={previewWall.background.fill}
                url={previewWall.background.url}
                isBlurred={[previewWall, wall].some(
                  (one) => getWallPreviewMetadata(one).shouldBlurBackground,
                )}
              />
              <View className="flex-1" {...outOfReach(posts.expandedPostProps.visible)}>
                <ConnectedScreen
                  {...props}
                  ref={screen}
                  route={{ params: { ...route.params, corkel: wall } }}
                  nativePreviewAttr={previewWall}
                  libraryInfo={library}
                  canIWrite={surfaceState.canIWrite}
                  isLandscape={isLandscape}
                  isRTL={rtl}
                  bottomPadding={isWide ? insets.bottom : 0}
                  webViewStyle={{ paddingBottom }}
                  injectedHeaders={injectedHeaders}
                  updateSurfaceState={(told) =>
                    dispatch(updateWebViewSurfaceState({ surfaceState: told }))
                  }
                  onUpdateContributorList={(active) =>
                    dispatch(updateActiveContributors({ contributors: active }))
                  }
                  onToggleNavigationSwipeGesture={setGestureEnabled}
                  onHandleWishMenuManifest={posts.showMenu}
                  onRequestShowSlideshowPanel={posts.showSlideshow}
                  onShowReportPanel={posts.showReportPanel}
                  onShowSettingsPanel={settings.showSettingsPanel}
                  onToggleActivityPanel={activity.toggle}
                  contributorsCount={contributors.contributors.length}
                  showContributorsModal={() => contributors.setVisible(true)}
                  showUserProfile={contributors.showUserProfile}
                  isCurrentWallBookmarked={folders.isCurrentWallBookmarked}
                  addWallToFavorite={folders.addWallToFavorite}
                  showFolderListModal={() => folders.listProps.setVisible(true)}
                  searchPostsQuery={search.query}
                  searchPostsVisible={search.visible}
                  isSearchActive={search.isSearchActive}
                  onToggleSearchPosts={search.showSearchPostsModal}
                  onUpdateSearchPostsCount={search.handlePostCountChange}
                  onUpdateSearchPostsFilterState={search.handlePostFilterChange}
                />
              </View>
              {isPageDrawn && (
                <BoardWindows windows={windows} wall={wall} previewWall={previewWall} />
              )}
            </>
          )}
        </View>
      </View>
    </CorkelContext>
  );
}
