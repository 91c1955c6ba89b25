import { CustomPicturePanels } from '../customMedia/CustomPicturePanels';
import { CustomSection } from '../customMedia/CustomSection';
import { useCustomPicture } from '../customMedia/useCustomPicture';
import { useTriedChoice } from '../keptState';
import { SubPanel } from '../SubPanel';
import type { UploadMedia } from '../upload/useUploadMedia';
import { IconListView } from './IconListView';
import { IconPreview } from './IconPreview';
import { IconSources } from './IconSources';

type WallSettingsIconPanelProps = {
  visible: boolean;
  goBack: () => void;
  /** Empty when the board has none. */
  currentIconUrl: string;
  onPreviewIcon: (url: string) => void;
  onSubmitIcon: (url: string) => void;
  onUploadMedia: UploadMedia;
  onCancelUploadMedia: () => void;
};

/** The choice of a board's icon: an emoji, or a picture of one's own. */
export function WallSettingsIconPanel({
  visible,
  goBack,
  currentIconUrl,
  onPreviewIcon,
  onSubmitIcon,
  onUploadMedia,
  onCancelUploadMedia,
}: WallSettingsIconPanelProps) {
  const { choice, choose, select, buttons } = useTriedChoice({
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

  /** A picture that is still on its way must not replace what was decided since. */
  const insteadOfCustomPicture =
    <Details extends unknown[]>(act: (...details: Details) => void) =>
    (...details: Details) => {
      customPicture.cancel();
      act(...details);
    };

  function clear() {
    // The board goes on showing an icon that it has until another choice is saved, but none that was only tried.
    if (currentIconUrl) select('');
    else choose('');
  }

  return (
    <SubPanel
      {...buttons}
      visible={visible}
      onPressDiscard={insteadOfCustomPicture(buttons.onPressDiscard)}
      onPressSave={insteadOfCustomPicture(buttons.onPressSave)}
      Title={<IconPreview url={choice} onClear={insteadOfCustomPicture(clear)} />}
    >
      <IconSources
        renderEmojis={(height) => (
          <IconListView
            selectedIcon={choice}
            setSelectedIcon={insteadOfCustomPicture(choose)}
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
