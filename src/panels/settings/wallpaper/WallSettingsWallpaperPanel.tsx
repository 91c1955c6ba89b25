import { useTranslation } from '@/i18n/IntlProvider';
import type { WallBackground } from '@/records/WallBackground';
import { isBlurred } from '@/records/WallPreviewMetadata';
import { CustomPicturePanels } from '../customMedia/CustomPicturePanels';
import { CustomSection } from '../customMedia/CustomSection';
import { useCustomPicture } from '../customMedia/useCustomPicture';
import type { BoardSettingsProps } from '../boardSettings';
import type { UploadMedia } from '../upload/useUploadMedia';
import type { GroupedWallpapers } from './useGetGroupedWallpapers';
import { createCustomBackground, isFullPage, withBlur } from './wallBackground';
import { WallpaperPanel } from './WallpaperPanel';

type WallSettingsWallpaperPanelProps = {
  settings: BoardSettingsProps;
  visible: boolean;
  goBack: () => void;
  wallpapers: GroupedWallpapers;
  uploadMedia: UploadMedia;
  cancelUploadMedia: () => void;
};

export function WallSettingsWallpaperPanel({
  settings: { wall, previewWall, onPreviewWallChanges, onCommitWallChanges },
  goBack,
  uploadMedia,
  cancelUploadMedia,
  ...picker
}: WallSettingsWallpaperPanelProps) {
  const { __ } = useTranslation();
  const { background } = previewWall;

  function preview(next: WallBackground) {
    // The catalogue and the board may describe the same wallpaper with different fields. Previewing exactly the saved
    // record ends the preview, so that the board shows later changes by other users.
    const isOther = isOtherWallpaper(next, wall.background);
    onPreviewWallChanges({ background: isOther ? next : wall.background });
  }
  const customPicture = useCustomPicture({
    name: 'wallpaper',
    uploadMedia,
    cancelUploadMedia,
    onChoose: (picture) => preview(createCustomBackground(background, picture)),
  });

  function change(next: WallBackground) {
    if (next.url !== background.url) customPicture.cancel();
    preview(next);
  }
  function revert() {
    customPicture.cancel();
    preview(wall.background);
  }
  function exit() {
    // Cancel a picture that is still loading, or it would appear on the board without a button to save or discard it.
    customPicture.cancel();
    goBack();
  }
  function save() {
    customPicture.cancel();
    const is_full_page = isFullPage(background);
    onCommitWallChanges({
      background: { ...withBlur(background, isBlurred(background)), is_full_page },
      is_title_bar_transparent: is_full_page,
    });
    goBack();
  }

  return (
    <WallpaperPanel
      {...picker}
      wallpaper={background}
      isWallpaperChanged={isOtherWallpaper(background, wall.background)}
      onChangeWallpaper={change}
      onPressSave={save}
      onRevertWallpaper={revert}
      onExit={exit}
      extraSections={[
        {
          title: __('Custom'),
          CustomComponent: (
            <CustomSection
              uploadTypes={['upload', 'camera', 'canvas', 'link', 'image', 'preview']}
              selectedUrl={background.url}
              isCustomMediaUploading={customPicture.isCustomMediaUploading}
              onPressCustomSectionItemPicker={customPicture.pressSource}
              // Reserve room for the preview, which is in a second row on phones. Otherwise, it would appear below the
              // visible part of the list, and users might miss it.
              style={{ minHeight: 160 }}
            />
          ),
        },
      ]}
    >
      <CustomPicturePanels picture={customPicture} />
    </WallpaperPanel>
  );
}

const isOtherWallpaper = (one: WallBackground, other: WallBackground) =>
  one.url !== other.url ||
  isBlurred(one) !== isBlurred(other) ||
  isFullPage(one) !== isFullPage(other);
