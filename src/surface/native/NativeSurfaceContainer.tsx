import { useContext, type ComponentProps, type ComponentType, type ReactNode } from 'react';
import { View } from 'react-native';
import { useStore } from 'zustand';
import { push } from '@/core/navigation/service';
import { fallbackToKnownValue } from '@/records/enumWithFallback';
import { isBlurred } from '@/records/WallPreviewMetadata';
import type { ColorScheme } from '@/ui/theme/classResolver';
import { SurfaceBackground } from '../chrome/SurfaceBackground';
import { SurfaceHeader } from '../chrome/SurfaceHeader';
import { SurfaceHeaderBuilder } from '../chrome/SurfaceHeaderBuilder';
import { SurfaceContributorsModal } from '../contributors/SurfaceContributorsModal';
import { useContributorsModalPresenter } from '../contributors/useContributorsModalPresenter';
import { PostsContainer } from '../lists/PostsContainer';
import { useNativeSurfaceConnectionContext } from '../state/SurfaceContext';
import { NativeSurfaceStoreContext, type NativeSurfaceStore } from './NativeSurfaceStore';
import { SurfaceScaffold } from './SurfaceScaffold';
import { PostsLoadingView } from './PostsLoadingView';
import { useSurfaceHeaderBuilderProps, useSurfaceHeaderProps } from './useSurfaceHeaderProps';

export type ColorSchemeProviderType = ComponentType<{
  colorScheme: ColorScheme;
  children: ReactNode;
}>;

type NativeSurfaceContainerProps = {
  retry: () => void;
  canIWrite: boolean;
  ColorSchemeProviderComponent: ColorSchemeProviderType;
  navigateBack: () => void;
};

/** Renders a board without its web page: the header, the posts and the wallpaper. */
export function NativeSurfaceContainer(props: NativeSurfaceContainerProps) {
  const { retry, canIWrite, navigateBack } = props;
  const { ColorSchemeProviderComponent: SchemeProvider } = props;
  const store = useContext(NativeSurfaceStoreContext)!;
  const wall = useStore(store, (surface) => surface.wall);
  const { token } = useNativeSurfaceConnectionContext();
  const contributors = useContributorsModalPresenter({
    wallId: wall.id,
    builderId: wall.builder.id,
  });
  const builderProps = useSurfaceHeaderBuilderProps({
    wall,
    contributorsCount: contributors.contributors.length,
    onPressContributors: () => contributors.setVisible(true),
  });
  // Opens the board's web page, for features that this screen lacks.
  const openPage = (options = {}) =>
    push('CorkelScreen', {
      corkel: wall,
      sentCorkelIsFullWall: true,
      oauthToken: token ?? undefined,
      ...options,
    });
  const headerProps = useSurfaceHeaderProps({
    wall,
    navigateBack,
    navigateToSettings: () => openPage(),
    renderBuildersView: () => <SurfaceHeaderBuilder {...builderProps} />,
  });

  return (
    <>
      <SurfaceScaffold
        Header={
          <SchemeProvider
            colorScheme={fallbackToKnownValue(wall.background.luminance_name, 'light')}
          >
            <SurfaceHeader {...headerProps} />
          </SchemeProvider>
        }
        Content={
          <SchemeProvider colorScheme={fallbackToKnownValue(wall.color_scheme, 'light')}>
            <SurfacePosts
              store={store}
              retry={retry}
              onPressAddPost={
                canIWrite
                  ? (sectionId) => openPage({ shouldOpenPostComposerOnMount: true, sectionId })
                  : undefined
              }
              onPressSectionMenu={() => openPage()}
            />
          </SchemeProvider>
        }
        Background={
          // Show the picture's main colour first so that the title is readable before the picture has loaded.
          <View style={{ flex: 1, backgroundColor: wall.background.dominant_color_as_rgb }}>
            <SurfaceBackground url={wall.background.url} isBlurred={isBlurred(wall.background)} />
          </View>
        }
      />
      <SurfaceContributorsModal {...contributors} />
    </>
  );
}

type SurfacePostsProps = Pick<
  ComponentProps<typeof PostsContainer>,
  'onPressAddPost' | 'onPressSectionMenu'
> & { store: NativeSurfaceStore; retry: () => void };

/** A separate component so that a changed post doesn't re-render the header and the wallpaper. */
function SurfacePosts({ store, retry, ...actions }: SurfacePostsProps) {
  const { wall, wallSections, wishes, hasReceivedWishes, editWish } = useStore(store);

  if (!hasReceivedWishes && wishes.size === 0) return <PostsLoadingView retry={retry} />;
  return (
    <PostsContainer
      {...actions}
      wall={wall}
      sections={[...wallSections.values()]}
      wishes={wishes}
      // Moves the post only on this device. The service doesn't receive the change.
      onUpdateWish={editWish}
    />
  );
}
