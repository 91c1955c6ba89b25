import { closeEditingPost, dismissPanel, pauseEditingPost, switchPanel } from '../store/actions';
import { usePostModalContext } from '../store/PostModalStore';
import { NotificationModule } from './composerToasts';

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
    /**
     * Handles the back button. Closes the open panel first, because some panels don't handle the back button
     * themselves.
     */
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
