import type { MapTheme } from '@/api/boards/backgrounds';
import {
  type BoardSettingsProps,
  getReactionChanges,
  getReactionType,
  getSortingChanges,
  getSorting,
} from './boardSettings';
import { WallSettingsIconPanel } from './icon/WallSettingsIconPanel';
import { WallSettingsSortPostsPanel } from './layout/WallSettingsSortPostsPanel';
import { WallSettingsMapStylePanel } from './mapStyle/WallSettingsMapStylePanel';
import { WallSettingsReactionPanel } from './posting/WallSettingsReactionPanel';
import type { UploadMedia } from './upload/useUploadMedia';
import type { GroupedWallpapers } from './wallpaper/useGetGroupedWallpapers';
import { WallSettingsWallpaperPanel } from './wallpaper/WallSettingsWallpaperPanel';

/** `Main` is the list of all settings. The other panels open on top of it. */
export const SettingsSubPanel = {
  Main: 'main',
  Map: 'map',
  Wallpaper: 'wallpaper',
  Reactions: 'reactions',
  Icon: 'icon',
  Sort: 'sort',
} as const;
export type SettingsSubPanel = (typeof SettingsSubPanel)[keyof typeof SettingsSubPanel];

type SettingsSubPanelsProps = {
  settings: BoardSettingsProps;
  openPanel: SettingsSubPanel;
  goBack: () => void;
  mapThemes: MapTheme[];
  wallpapers: GroupedWallpapers;
  uploadMedia: UploadMedia;
  cancelUploadMedia: () => void;
};

export function SettingsSubPanels({
  settings,
  openPanel,
  goBack,
  mapThemes,
  wallpapers,
  uploadMedia,
  cancelUploadMedia,
}: SettingsSubPanelsProps) {
  const { wall, onPreviewWallChanges: preview, onCommitWallChanges: commit } = settings;
  const reactions = {
    currentIsReactable: wall.is_reactable,
    currentReaction: getReactionType(wall),
  };
  const getPanelProps = (panel: SettingsSubPanel) => ({ visible: openPanel === panel, goBack });

  return (
    <>
      <WallSettingsMapStylePanel
        {...getPanelProps(SettingsSubPanel.Map)}
        mapThemes={mapThemes}
        currentThemeId={wall.theme_id}
        onUpdateMapTheme={(theme_id) => preview({ theme_id })}
        onSubmitMapTheme={(theme_id) => commit({ theme_id })}
      />
      <WallSettingsWallpaperPanel
        {...getPanelProps(SettingsSubPanel.Wallpaper)}
        settings={settings}
        wallpapers={wallpapers}
        uploadMedia={uploadMedia}
        cancelUploadMedia={cancelUploadMedia}
      />
      <WallSettingsReactionPanel
        {...getPanelProps(SettingsSubPanel.Reactions)}
        {...reactions}
        currentMaxGrade={wall.reaction_data?.max_value ?? null}
        onSubmitReactionType={(type, maxValue) => commit(getReactionChanges(wall, type, maxValue))}
      />
      <WallSettingsIconPanel
        {...getPanelProps(SettingsSubPanel.Icon)}
        currentIconUrl={wall.portrait}
        onPreviewIcon={(portrait) => preview({ portrait })}
        onSubmitIcon={(portrait) => commit({ portrait })}
        onUploadMedia={uploadMedia}
        onCancelUploadMedia={cancelUploadMedia}
      />
      <WallSettingsSortPostsPanel
        {...getPanelProps(SettingsSubPanel.Sort)}
        {...reactions}
        currentSortCategory={getSorting(wall)}
        selectedSortCategory={getSorting(settings.previewWall)}
        onPreviewSortCategory={(category) => preview(getSortingChanges(wall, category))}
        onUpdateSortCategory={(category) => commit(getSortingChanges(wall, category))}
        onPreviewNewWishLocation={(new_wish_loc) => preview({ new_wish_loc })}
        onUpdateNewWishLocation={(new_wish_loc) => commit({ new_wish_loc })}
      />
    </>
  );
}
