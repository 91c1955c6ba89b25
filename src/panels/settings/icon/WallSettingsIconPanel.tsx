import { CustomPicturePanels } from '../customMedia/CustomPicturePanels';
import { CustomSection } from '../customMedia/CustomSection';
import { useCustomPicture } from '../customMedia/useCustomPicture';
import { usePreviewedChoice } from '../preservedState';
import { SubPanel } from '../SubPanel';
import type { UploadMedia } from '../upload/useUploadMedia';
import { IconListView } from './IconListView';
import { IconPreview } from './IconPreview';
import { IconSources } from './IconSources';

type WallSettingsIconPanelProps = {
  visible: boolean;
  goBack: () => void;
  /** Empty if the board has no icon. */
  currentIconUrl: string;
  onPreviewIcon: (url: string) => void;
  onSubmitIcon: (url: string) => void;
  onUploadMedia: UploadMedia;
  onCancelUploadMedia: () => void;
};

/** Lets the user choose a board's icon: an emoji or a custom picture. */
export function WallSettingsIconPanel({
  visible,
  goBack,
  currentIconUrl,
  onPreviewIcon,
  onSubmitIcon,
  onUploadMedia,
  onCancelUploadMedia,
}: WallSettingsIconPanelProps) {
  const { choice, choose, select, buttons } = usePreviewedChoice({
    name: 'icon',
    saved: currentIconUrl,
    onPreview: onPreviewIcon,
    onSubmit: onSubmitIcon,
    goBack,
  });
  const customPicture = useCustomPicture({
    name: 'icon',
    uploadMedia: onUploadMedia,
    cancelUploadMedia: onCancelUploadMedia,
    onChoose: ({ image_url }) => choose(image_url),
  });

  /**
   * Wraps a handler so that it first cancels a custom picture that is still loading. Otherwise, the picture would
   * replace the user's newer choice.
   */
  const cancelPictureThen =
    <Args extends unknown[]>(handler: (...args: Args) => void) =>
    (...args: Args) => {
      customPicture.cancel();
      handler(...args);
    };

  function clear() {
    // If the board has a saved icon, change the board only when the user saves. Otherwise, remove the previewed icon
    // from the board immediately.
    if (currentIconUrl) select('');
    else choose('');
  }

  return (
    <SubPanel
      {...buttons}
      visible={visible}
      onPressDiscard={cancelPictureThen(buttons.onPressDiscard)}
      onPressSave={cancelPictureThen(buttons.onPressSave)}
      Title={<IconPreview url={choice} onClear={cancelPictureThen(clear)} />}
    >
      <IconSources
        renderEmojis={(height) => (
          <IconListView
            selectedIcon={choice}
            setSelectedIcon={cancelPictureThen(choose)}
            style={{ height }}
          />
        )}
      >
        <CustomSection
          uploadTypes={['upload', 'camera', 'canvas', 'link', 'image', 'gif', 'preview']}
          selectedUrl={choice}
          isCustomMediaUploading={customPicture.isCustomMediaUploading}
          onPressCustomSectionItemPicker={customPicture.pressSource}
        />
      </IconSources>
      <CustomPicturePanels picture={customPicture} />
    </SubPanel>
  );
}
