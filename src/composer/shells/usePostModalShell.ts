import { type Ref, useImperativeHandle, useRef } from 'react';
import { usePostModalAlerts } from '../alerts/usePostModalAlerts';
import { useMention } from '../alerts/useMention';
import type { PostContentEditorHandle } from '../content/PostContentEditor';
import { NotificationModule } from './composerToasts';
import type { PostModalShellHandle } from './shellHandle';

/** The logic shared by the phone's and the tablet's composer. */
export function usePostModalShell(
  ref?: Ref<PostModalShellHandle>,
  getBottomPadding?: PostModalShellHandle['getBottomPadding'],
) {
  const editor = useRef<PostContentEditorHandle>(null);
  const { AlertDialogContainer, ...alerts } = usePostModalAlerts();
  const mention = useMention(NotificationModule);

  useImperativeHandle(ref, () => ({
    ...alerts,
    getBottomPadding,
    setPostBodyAttribute: (...change) => editor.current?.setPostBodyAttribute(...change),
    forceCloseKeyboard: () => editor.current?.forceCloseKeyboard(),
    freezeBodySelection: () => editor.current?.freezeBodySelection(),
    thawBodySelection: () => editor.current?.thawBodySelection(),
  }));

  return { editor, AlertDialogContainer, mention };
}
