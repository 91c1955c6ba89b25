import type { MapTheme } from '@/api/boards/backgrounds';
import {
  type BoardSettings,
  reactionChanges,
  reactionTypeOf,
  sortingChanges,
  sortingOf,
} from './boardSettings';
import { WallSettingsIconPanel } from './icon/WallSettingsIconPanel';
import { WallSettingsSortPostsPanel } from './layout/WallSettingsSortPostsPanel';
import { WallSettingsMapStylePanel } from './mapStyle/WallSettingsMapStylePanel';
import { WallSettingsReactionPanel } from './posting/WallSettingsReactionPanel';
import type { UploadMedia } from './upload/useUploadMedia';
import type { GroupedWallpapers } from './wallpaper/useGetGroupedWallpapers';
import { WallSettingsWallpaperPanel } from './wallpaper/WallSettingsWallpaperPanel';

/** Which of the windows is in front; the list of settings itself while none is. */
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
  settings: BoardSettings;
  front: SettingsSubPanel;
  goBack: () => void;
  mapThemes: MapTheme[];
  wallpapers: GroupedWallpapers;
  uploadMedia: UploadMedia;
  cancelUploadMedia: () => void;
};

/** The windows over the list of settings, and what follows from a choice in them. */
export function SettingsSubPanels({
  settings,
  front,
  goBack,
  mapThemes,
  wallpapers,
  uploadMedia,
  cancelUploadMedia,
}: SettingsSubPanelsProps) {
  const { wall, onPreviewWallChanges: preview, onCommitWallChanges: commit } = settings;
  const reactions = {
    currentIsReactable: wall.is_reactable,
    currentReaction: reactionTypeOf(wall),
  };
  const windowOf = (panel: SettingsSubPanel) => ({ visible: front === panel, goBack });

  return (
    <>
      <WallSettingsMapStylePanel
        {...windowOf(SettingsSubPanel.Map)}
        mapThemes={mapThemes}
        currentThemeId={wall.theme_id}
        onUpdateMapTheme={(theme_id) => preview({ theme_id })}
        onSubmitMapTheme={(theme_id) => commit({ theme_id })}
      />
      <WallSettingsWallpaperPanel
        {...windowOf(SettingsSubPanel.Wallpaper)}
        settings={settings}
        wallpapers={wallpapers}
        uploadMedia={uploadMedia}
        cancelUploadMedia={cancelUploadMedia}
      />
      <WallSettingsReactionPanel
        {...windowOf(SettingsSubPanel.Reactions)}
        {...reactions}
        currentMaxGrade={wall.reaction_data?.max_value ?? null}
        onSubmitReactionType={(type, maxValue) => commit(reactionChanges(wall, type, maxValue))}
      />
      <WallSettingsIconPanel
        {...windowOf(SettingsSubPanel.Icon)}
        currentIconUrl={wall.portrait}
        onPreviewIcon={(portrait) => preview({ portrait })}
        onSubmitIcon={(portrait) => commit({ portrait })}
        onUploadMedia={uploadMedia}
        onCancelUploadMedia={cancelUploadMedia}
      />
      <WallSettingsSortPostsPanel
        {...windowOf(SettingsSubPanel.Sort)}
        {...reactions}
        currentSortCategory={sortingOf(wall)}
        triedSortCategory={sortingOf(settings.previewWall)}
        onPreviewSortCategory={(category) => preview(sortingChanges(wall, category))}
        onUpdateSortCategory={(category) => commit(sortingChanges(wall, category))}
        onPreviewNewWishLocation={(new_wish_loc) => preview({ new_wish_loc })}
        onUpdateNewWishLocation={(new_wish_loc) => commit({ new_wish_loc })}
      />
    </>
  );
}
