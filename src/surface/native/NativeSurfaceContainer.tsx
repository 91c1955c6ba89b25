import { useContext, useMemo, type ComponentType, type ReactNode } from 'react';
import { useStore } from 'zustand';
import { push } from '@/core/navigation/service';
import { fallbackToKnownValue } from '@/records/enumWithFallback';
import type { WallBackground } from '@/records/WallBackground';
import type { ColorScheme } from '@/ui/theme/classResolver';
import { SurfaceBackground } from '../chrome/SurfaceBackground';
import { SurfaceHeader } from '../chrome/SurfaceHeader';
import { SurfaceHeaderBuilder } from '../chrome/SurfaceHeaderBuilder';
import { SurfaceContributorsModal } from '../contributors/SurfaceContributorsModal';
import { useContributorsModalPresenter } from '../contributors/useContributorsModalPresenter';
import { PostsContainer } from '../lists/PostsContainer';
import { PostsSkeleton } from '../lists/PostsSkeleton';
import { NativeSurfaceStoreContext } from './NativeSurfaceStore';
import { SurfaceScaffold } from './SurfaceScaffold';
import { useSurfaceHeaderBuilderProps, useSurfaceHeaderProps } from './useSurfaceHeaderProps';

export type SchemeProvider = ComponentType<{ colorScheme: ColorScheme; children: ReactNode }>;

type NativeSurfaceContainerProps = {
  /** Whether the service has yet to tell the posts. */
  isLoading: boolean;
  ColorSchemeProviderComponent: SchemeProvider;
  navigateBack: () => void;
};

/** An open board: its header, its posts and its wallpaper. */
export function NativeSurfaceContainer(props: NativeSurfaceContainerProps) {
  const { isLoading, ColorSchemeProviderComponent: SchemeProvider, navigateBack } = props;
  const store = useContext(NativeSurfaceStoreContext)!;
  const wall = useStore(store, (surface) => surface.wall);
  const wallSections = useStore(store, (surface) => surface.wallSections);
  const wishes = useStore(store, (surface) => surface.wishes);
  const editWish = useStore(store, (surface) => surface.editWish);
  const sections = useMemo(
    () => [...wallSections.values()].sort((one, other) => one.id - other.id),
    [wallSections],
  );

  const contributors = useContributorsModalPresenter({
    wallId: wall.id,
    builderId: wall.builder.id,
  });
  const builderProps = useSurfaceHeaderBuilderProps({
    wall,
    contributorsCount: contributors.contributors.length,
    onPressContributors: () => contributors.setVisible(true),
  });
  // What the app cannot do on a board by itself, it does on the board's page.
  const openPage = (options = {}) =>
    push('CorkelScreen', { corkel: wall, sentCorkelIsFullWall: true, ...options });
  const headerProps = useSurfaceHeaderProps({
    wall,
    navigateBack,
    navigateToSettings: openPage,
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
            {isLoading && wishes.size === 0 ? (
              <PostsSkeleton />
            ) : (
              <PostsContainer
                wall={wall}
                sections={sections}
                wishes={wishes}
                onUpdateWish={editWish}
                onPressAddPost={() => openPage({ shouldOpenPostComposerOnMount: true })}
                onPressSectionMenu={openPage}
              />
            )}
          </SchemeProvider>
        }
        Background={
          <SurfaceBackground url={wall.background.url} isBlurred={isBlurred(wall.background)} />
        }
      />
      <SurfaceContributorsModal {...contributors} />
    </>
  );
}

const isBlurred = ({ effect, effects }: WallBackground) =>
  effect === 'blur' || effects.includes('blur');
