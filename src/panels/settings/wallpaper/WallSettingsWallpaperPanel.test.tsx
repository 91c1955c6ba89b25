import { render } from '@testing-library/react-native';
import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { WallpaperPanel } from './WallpaperPanel';
import { WallSettingsWallpaperPanel } from './WallSettingsWallpaperPanel';

jest.mock('./WallpaperPanel');
jest.mock('../customMedia/useCustomPicture', () => ({
  useCustomPicture: () => ({ cancel() {} }),
}));

it('previews the saved wallpaper itself when the user returns to it', () => {
  const wall = Wall.parse(aWall());
  const onPreviewWallChanges = jest.fn();
  render(
    <WallSettingsWallpaperPanel
      visible
      settings={{ wall, previewWall: wall, onPreviewWallChanges, onCommitWallChanges() {} }}
      wallpapers={{} as never}
      goBack={() => {}}
      uploadMedia={async () => undefined}
      cancelUploadMedia={() => {}}
    />,
  );
  const { onChangeWallpaper } = jest.mocked(WallpaperPanel).mock.lastCall![0];
  // The catalogue describes the same wallpaper with other fields.
  onChangeWallpaper({ ...wall.background, is_full_page: true });
  expect(onPreviewWallChanges.mock.calls).toEqual([[{ background: wall.background }]]);
});
