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

/** Props for the list of the user's drafts, which the board renders. */
export type PostDraftsSheetProps = {
  visible: boolean;
  onRequestClose: () => void;
  onOpenDraft: (draft: { id: number }) => void;
};

type PostModalPanelsProps = {
  onResumeEditingPost: (cid: string) => void;
  renderPostDrafts?: (sheet: PostDraftsSheetProps) => ReactNode;
};

type PanelsProps = PostModalPanelsProps & {
  post: EditingPostViewModel;
  state: ReturnType<typeof usePostModalContext>;
};

/** The panels that open over the composer to add something to a post. */
export function PostModalPanels(props: PostModalPanelsProps) {
  const state = usePostModalContext();
  const post = useEditingPost();
  return <Panels {...props} post={post} state={state} />;
}

// While no panel is open, don't re-render the panels for each typed character.
const Panels = memo(
  AllPanels,
  (before, after) =>
    before.state.displayedPanel === 'none' && after.state.displayedPanel === 'none',
);

function AllPanels({ post, state, onResumeEditingPost, renderPostDrafts }: PanelsProps) {
  const { editingPostCid: cid, displayedPanel, dispatch } = state;
  const { cidToDraftId } = useCorkelContext().webViewSurfaceState;
  const supportsPostDrafts = useHasCapability('postDrafts');

  const windowPropsOf = (panel: PostModalPanel) => ({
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
        <Audio upload={upload} close={windowPropsOf('audio').onRequestClose} />
      )}
      <DrawCanvas {...windowPropsOf('drawCanvas')} attach={pickUrl} />
      <EnterUrlDialog {...windowPropsOf('link')} onEnterUrl={pickUrl} />
      {displayedPanel === 'locationPicker' && (
        <MapPicker attach={pickUrl} close={windowPropsOf('locationPicker').onRequestClose} />
      )}
      {displayedPanel === 'corkelPicker' && (
        <CorkelPicker attach={pickUrl} close={windowPropsOf('corkelPicker').onRequestClose} />
      )}
      <PollBuilderModal
        {...windowPropsOf('poll')}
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
        {...windowPropsOf('schedulePost')}
        scheduledPostDate={post.scheduledDate}
        previousScheduledPostDate={post.previousScheduledDate}
        onChangeScheduledPostDate={(date) => post.setScheduledDate(date ?? null)}
      />
      {supportsPostDrafts &&
        renderPostDrafts?.({ ...windowPropsOf('postDrafts'), onOpenDraft: openDraft })}
    </>
  );
}
