import type { ReactElement } from 'react';
import type { Wall } from '@/records/Wall';
import { openProfileScreen } from '@/links/openProfileScreen';

type SurfaceHeaderOptions = {
  wall: Wall;
  navigateBack: () => void;
  navigateToSettings?: () => void;
  renderBuildersView: () => ReactElement;
};

export const useSurfaceHeaderProps = (options: SurfaceHeaderOptions) => ({
  onPressBack: options.navigateBack,
  onPressSetting: options.navigateToSettings,
  Builders: options.renderBuildersView(),
  title: options.wall.title,
  description: options.wall.description,
  date: options.wall.created_at,
});

type SurfaceHeaderBuilderOptions = {
  wall: Wall;
  contributorsCount: number;
  onPressContributors: () => void;
};

export function useSurfaceHeaderBuilderProps(options: SurfaceHeaderBuilderOptions) {
  const { wall, contributorsCount, onPressContributors } = options;
  const { username, display_name: displayName, name } = wall.builder;
  return {
    contributorsCount,
    username,
    displayName: displayName || name,
    onPressUsername: () => username && openProfileScreen(username),
    onPressContributors,
  };
}
