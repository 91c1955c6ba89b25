import type { ContentPickerItemId } from '@/attachments/picker/contentPicker';
import type { UploadFile } from '@/attachments/uploader/uploadTask';
import { lazyView } from '@/ui/lazyView';
import { dismissPanel, pickContentItem } from '../store/actions';
import type { usePostModalContext } from '../store/PostModalStore';

const ContentPickerContainer = lazyView(
  () => import('@/attachments/picker/ContentPickerContainer'),
  'ContentPickerContainer',
);

type PostContentPickerProps = {
  /** Suggested as a search query. */
  subject?: string | null;
  state: ReturnType<typeof usePostModalContext>;
  onPickUrl: (url: string) => void;
  onUpload: (file: UploadFile) => void;
};

/** Lets the user attach something to the post. If the open panel is "imageSearch", shows only the search. */
export function PostContentPicker({
  subject,
  state: { displayedPanel, dispatch },
  onPickUrl,
  onUpload,
}: PostContentPickerProps) {
  const isSearch = displayedPanel === 'imageSearch';
  const close = () => void dispatch(dismissPanel(isSearch ? 'imageSearch' : 'contentPicker'));

  function pickItem(id: ContentPickerItemId) {
    // Nothing to do: the picker attaches the clipboard's content itself or searches for it.
    if (id === 'clipboard') return;
    close();
    requestAnimationFrame(() => dispatch(pickContentItem(id)));
  }

  return (
    <ContentPickerContainer
      visible={isSearch || displayedPanel === 'contentPicker'}
      mode={isSearch ? 'search-only' : 'normal'}
      searchSuggestion={subject ?? undefined}
      onRequestClose={close}
      onDismiss={close}
      onPressContentItem={pickItem}
      onRequestUploadFile={(file) => {
        onUpload(file);
        close();
      }}
      onSelectUrl={({ href }) => {
        onPickUrl(href);
        close();
      }}
    />
  );
}
