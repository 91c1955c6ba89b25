import { closeEditingPost, dismissPanel, pauseEditingPost, switchPanel } from '../store/actions';
import { usePostModalContext } from '../store/PostModalStore';
import { NotificationModule } from './composerToasts';

/** What the bars around the post that is being written can do with it. */
export function useEditingCommands() {
  const { editingPostCid: cid, displayedPanel, dispatch } = usePostModalContext();

  function close() {
    if (cid !== null) dispatch(closeEditingPost(cid, false));
  }
  return {
    close,
    save() {
      if (cid !== null) dispatch(closeEditingPost(cid, true, NotificationModule));
    },
    /** The back button closes what lies on top. Some of the panels have no window that would hear it by itself. */
    goBack() {
      if (displayedPanel === 'none') close();
      else dispatch(dismissPanel(displayedPanel));
    },
    minimize() {
      if (cid !== null) dispatch(pauseEditingPost(cid));
    },
    showSchedule: () => void dispatch(switchPanel('schedulePost')),
    showDrafts: () => void dispatch(switchPanel('postDrafts')),
  };
}
