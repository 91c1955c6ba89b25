import { memo, type ReactNode } from 'react';
import type { UploadFile } from '@/attachments/uploader/uploadTask';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { SchedulePostDialog } from '@/ui/dialogs/SchedulePostDialog';
import { lazyView } from '@/ui/lazyView';
import { dismissPanel, fetchAttachmentAttributes, uploadAttachment } from '../store/actions';
import { usePostModalContext } from '../store/PostModalStore';
import type { PostModalPanel } from '../store/PostModalState';
import { EnterUrlDialog } from '../tools/EnterUrlDialog';
import { type EditingPostViewModel, useEditingPost } from '../useEditingPost';
import { PostContentPicker } from './PostContentPicker';

const Audio = lazyView(() => import('../tools/recorder/Audio'), 'Audio');
const CorkelPicker = lazyView(() => import('../tools/boards/CorkelPicker'), 'CorkelPicker');
const DrawCanvas = lazyView(() => import('@/attachments/drawing/DrawCanvas'), 'DrawCanvas');
const MapPicker = lazyView(() => import('../tools/map/MapPicker'), 'MapPicker');
const PollBuilderModal = lazyView(
  () => import('../tools/poll/PollBuilderModal'),
  'PollBuilderModal',
);

/** The list of the board's drafts, which the board hands in. */
export type PostDraftsSheet = {
  visible: boolean;
  onRequestClose: () => void;
  onOpenDraft: (draft: { id: number }) => void;
};

type PostModalPanelsProps = {
  onResumeEditingPost: (cid: string) => void;
  renderPostDrafts?: (sheet: PostDraftsSheet) => ReactNode;
};

type PanelsProps = PostModalPanelsProps & {
  post: EditingPostViewModel;
  state: ReturnType<typeof usePostModalContext>;
};

/** What opens over the composer to add something to a post. */
export function PostModalPanels(props: PostModalPanelsProps) {
  const state = usePostModalContext();
  return <Panels {...props} post={useEditingPost()} state={state} />;
}

// While none is open, they need not be drawn anew with every letter that somebody types.
const Panels = memo(
  AllPanels,
  (before, after) =>
    before.state.displayedPanel === 'none' && after.state.displayedPanel === 'none',
);

function AllPanels({ post, state, onResumeEditingPost, renderPostDrafts }: PanelsProps) {
  const { editingPostCid: cid, displayedPanel, dispatch } = state;
  const { cidToDraftId } = useCorkelContext().webViewSurfaceState;
  const supportsPostDrafts = useHasCapability('postDrafts');

  /** What a panel needs to know of itself. */
  const windowOf = (panel: PostModalPanel) => ({
    visible: displayedPanel === panel,
    onRequestClose: () => void dispatch(dismissPanel(panel)),
  });

  function pickUrl(url: string) {
    if (cid !== null) dispatch(fetchAttachmentAttributes.request({ cid, url }));
  }
  function upload(file: UploadFile) {
    if (cid !== null) dispatch(uploadAttachment.request({ cid, file }));
  }
  function openDraft({ id }: { id: number }) {
    const postCid = Object.keys(cidToDraftId).find((key) => cidToDraftId[key] === id);
    if (postCid !== undefined) onResumeEditingPost(postCid);
  }

  return (
    <>
      {displayedPanel === 'audio' && (
        <Audio upload={upload} close={windowOf('audio').onRequestClose} />
      )}
      <DrawCanvas {...windowOf('drawCanvas')} attach={pickUrl} />
      <EnterUrlDialog {...windowOf('link')} onEnterUrl={pickUrl} />
      {displayedPanel === 'locationPicker' && (
        <MapPicker attach={pickUrl} close={windowOf('locationPicker').onRequestClose} />
      )}
      {displayedPanel === 'corkelPicker' && (
        <CorkelPicker attach={pickUrl} close={windowOf('corkelPicker').onRequestClose} />
      )}
      <PollBuilderModal
        {...windowOf('poll')}
        pollData={post.pollData ?? undefined}
        onSave={post.setPostPollData}
      />
      <PostContentPicker
        subject={post.subject}
        state={state}
        onPickUrl={pickUrl}
        onUpload={upload}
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
