import { FolderListModal } from '@/sheets/FolderListModal';
import type { Wall } from '@/records/Wall';
import { SurfaceContributorsModal } from '@/surface/contributors/SurfaceContributorsModal';
import { ExpandedPost } from './ExpandedPost';
import {
  ActivityPanelContainer,
  ReportPanel,
  SlideshowPanel,
  SurfaceSearchPostsContainer,
  WallSettingsPanel,
  WishMenuModal,
} from './laterPanels';
import type { useBoardWindows } from './useBoardWindows';

type BoardWindowsProps = {
  windows: ReturnType<typeof useBoardWindows>;
  wall: Wall;
  previewWall: Wall;
};

/** The windows that lie over a board's page, the topmost last. */
export function BoardWindows({ windows, wall, previewWall }: BoardWindowsProps) {
  const { tellPage, posts, folders, contributors, settings, search, activity } = windows;
  return (
    <>
      <FolderListModal {...folders.listProps} />
      <SurfaceContributorsModal {...contributors} />
      <ExpandedPost {...posts.expandedPostProps} />
      <WishMenuModal {...posts.menuProps} />
      <WallSettingsPanel
        visible={settings.visible}
        onRequestClose={settings.onRequestClose}
        wall={wall}
        previewWall={previewWall}
      />
      <ActivityPanelContainer {...activity.panelProps} />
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
        onPressFilterOption={(option) => tellPage('update_post_filter', option)}
        onResetFilter={(group) => tellPage('reset_post_filters', { group })}
      />
    </>
  );
}
