import { lazyView } from '@/ui/lazyView';
import { InsertLinkModal } from './InsertLinkModal';
import { CustomSectionPanel, type CustomPicture } from './useCustomPicture';

const DrawCanvas = lazyView(() => import('@/attachments/drawing/DrawCanvas'), 'DrawCanvas');
const ContentPickerContainer = lazyView(
  () => import('@/attachments/picker/ContentPickerContainer'),
  'ContentPickerContainer',
);

const nothing = () => {};

/** The windows in which somebody makes or finds a picture. They belong into the window of the picker. */
export function CustomPicturePanels({ picture }: { picture: CustomPicture }) {
  const { openPanel, closePanel, chooseUrl } = picture;

  function take(url: string) {
    closePanel();
    void chooseUrl(url);
  }
  const search = {
    mode: 'search-only',
    onRequestClose: closePanel,
    onPressContentItem: nothing,
    onRequestUploadFile: nothing,
    onSelectUrl: (url: URL) => take(url.href),
  } as const;

  return (
    <>
      <DrawCanvas
        visible={openPanel === CustomSectionPanel.Canvas}
        attach={(url) => void chooseUrl(url)}
        onRequestClose={closePanel}
      />
      <InsertLinkModal
        visible={openPanel === CustomSectionPanel.Link}
        onDismiss={closePanel}
        onSubmit={take}
      />
      <ContentPickerContainer
        {...search}
        visible={openPanel === CustomSectionPanel.ImageSearch}
        searchProviderIdsToInclude={['imageSearch']}
      />
      <ContentPickerContainer
        {...search}
        visible={openPanel === CustomSectionPanel.GifSearch}
        searchProviderIdsToInclude={['gifSearch']}
      />
    </>
  );
}
