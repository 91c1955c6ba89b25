import { type ReactNode, useEffect } from 'react';
import type { ContentPickerItemId } from '@/attachments/picker/contentPicker';
import type { UploadFile } from '@/attachments/uploader/uploadTask';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { SchedulePostDialog } from '@/ui/dialogs/SchedulePostDialog';
import { lazyView } from '@/ui/lazyView';
import {
  dismissPanel,
  fetchAttachmentAttributes,
  pickContentItem,
  uploadAttachment,
} from '../store/actions';
import { usePostModalContext } from '../store/PostModalStore';
import type { PostModalPanel } from '../store/PostModalState';
import { useEditingPost } from '../useEditingPost';

const ContentPickerContainer = lazyView(
  () => import('@/attachments/picker/ContentPickerContainer'),
  'ContentPickerContainer',
);

/** The list of the board's drafts, which the board hands in. */
export type PostDraftsSheet = {
  visible: boolean;
  onRequestClose: () => void;
  onOpenDraft: (draft: { id: number }) => void;
};

export type PostModalPanelsProps = {
  onResumeEditingPost: (cid: string) => void;
  renderPostDrafts?: (sheet: PostDraftsSheet) => ReactNode;
};

/** What opens over the composer to add something to a post. */
export function PostModalPanels({ onResumeEditingPost, renderPostDrafts }: PostModalPanelsProps) {
  const { editingPostCid: cid, displayedPanel, dispatch } = usePostModalContext();
  const post = useEditingPost();
  const { cidToDraftId } = useCorkelContext().webViewSurfaceState;
  const supportsPostDrafts = useHasCapability('postDrafts');

  useEffect(
    () => console.log('[PostModalPanels] Displayed panel:', displayedPanel),
    [displayedPanel],
  );

  /** What a panel needs to know of itself. */
  const windowOf = (panel: PostModalPanel) => ({
    visible: displayedPanel === panel,
    onRequestClose: () => void dispatch(dismissPanel(panel)),
  });

  function pickUrl(url: string) {
    console.log(
      '[PostModalPanels] On pick content URL:',
      withoutQuery(url),
      'with editing post CID',
      cid,
    );
    if (cid !== null) dispatch(fetchAttachmentAttributes.request({ cid, url }));
  }
  function upload(file: UploadFile) {
    console.log(
      '[PostModalPanels] On upload content file:',
      file.type,
      'with editing post CID',
      cid,
    );
    if (cid !== null) dispatch(uploadAttachment.request({ cid, file }));
  }
  function openDraft({ id }: { id: number }) {
    const postCid = Object.keys(cidToDraftId).find((key) => cidToDraftId[key] === id);
    console.log('[PostModalPanels] Opening draft', id, 'with post CID', postCid);
    if (postCid !== undefined) onResumeEditingPost(postCid);
  }

  const isSearch = displayedPanel === 'imageSearch';
  const picker = windowOf(isSearch ? 'imageSearch' : 'contentPicker');
  function pickItem(id: ContentPickerItemId) {
    // What was on the clipboard has been handed over already, or is being searched for.
    if (id === 'clipboard') return;
    picker.onRequestClose();
    requestAnimationFrame(() => dispatch(pickContentItem(id)));
  }

  return (
    <>
      <ContentPickerContainer
        {...picker}
        mode={isSearch ? 'search-only' : 'normal'}
        searchSuggestion={post.subject ?? undefined}
        onDismiss={picker.onRequestClose}
        onPressContentItem={pickItem}
        onRequestUploadFile={(file) => {
          upload(file);
          picker.onRequestClose();
        }}
        onSelectUrl={({ href }) => {
          pickUrl(href);
          picker.onRequestClose();
        }}
      />
      <SchedulePostDialog
        {...windowOf('schedulePost')}
        scheduledPostDate={post.scheduledDate}
        previousScheduledPostDate={post.previousScheduledDate}
        onChangeScheduledPostDate={(date) => post.setScheduledDate(date ?? null)}
      />
      {supportsPostDrafts &&
        renderPostDrafts?.({ ...windowOf('postDrafts'), onOpenDraft: openDraft })}
    </>
  );
}
