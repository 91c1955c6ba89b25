import { lazyView } from '@/ui/lazyView';
import { InsertLinkModal } from './InsertLinkModal';
import { CustomSectionPanel, type CustomPicturePicker } from './useCustomPicture';

const DrawCanvas = lazyView(() => import('@/attachments/drawing/DrawCanvas'), 'DrawCanvas');
const ContentPickerContainer = lazyView(
  () => import('@/attachments/picker/ContentPickerContainer'),
  'ContentPickerContainer',
);

const noop = () => {};

/** The panels in which the user draws or finds a picture. Render them inside the panel that uses the picture. */
export function CustomPicturePanels({ picture }: { picture: CustomPicturePicker }) {
  const { openPanel, closePanel, chooseUrl } = picture;

  function closeAndChoose(url: string) {
    closePanel();
    void chooseUrl(url);
  }
  const search = {
    mode: 'search-only',
    onRequestClose: closePanel,
    onPressContentItem: noop,
    onRequestUploadFile: noop,
    onSelectUrl: (url: URL) => closeAndChoose(url.href),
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
        onSubmit={closeAndChoose}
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
