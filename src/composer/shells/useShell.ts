import { type Ref, useImperativeHandle, useRef } from 'react';
import type { NotificationModule } from '@/ui/notifications/createNotificationModule';
import { usePostModalAlerts } from '../alerts/usePostModalAlerts';
import { useMention } from '../alerts/useMention';
import type { PostContentEditorHandle } from '../content/PostContentEditor';
import type { PostModalShellHandle } from './shellHandle';

type ShellOptions = Pick<PostModalShellHandle, 'getBottomPadding'> & {
  ref?: Ref<PostModalShellHandle>;
  toasts: NotificationModule;
};

/** What the phone's and the tablet's composer have in common besides their looks. */
export function useShell({ ref, toasts, getBottomPadding }: ShellOptions) {
  const editor = useRef<PostContentEditorHandle>(null);
  const { AlertDialogContainer, ...alerts } = usePostModalAlerts();
  const mention = useMention(toasts);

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
