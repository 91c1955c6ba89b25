import { type ReactNode, type Ref, useRef } from 'react';
import { reopenOnReturn, ModalWindow } from '@/ui/dialogs/ModalWindow';
import { WindowSystemBars } from '@/ui/headers/WindowSystemBars';
import { usePostModalValue } from '../store/PostModalStore';
import { useForwardedImperativeHandle } from '../useForwardedImperativeHandle';
import { PostModalMobileContent } from './PostModalMobileContent';
import type { PostModalShellHandle } from './shellHandle';
import { useEditingCommands } from './useEditingCommands';

export type PostModalMobileProps = {
  ref?: Ref<PostModalShellHandle>;
  renderPanels: () => ReactNode;
};

/** The composer on phones. Its content remounts each time it opens. */
export function PostModalMobile({ ref, renderPanels }: PostModalMobileProps) {
  const isOpen = usePostModalValue(({ editingPostCid }) => editingPostCid !== null);
  const { goBack } = useEditingCommands();
  const content = useRef<PostModalShellHandle>(null);
  useForwardedImperativeHandle(ref, content);

  return (
    <ModalWindow
      visible={isOpen}
      isClosing={!isOpen}
      animationType="slide"
      presentationStyle="pageSheet"
      transparent={false}
      onRequestClose={goBack}
      onCovered={reopenOnReturn}
    >
      <WindowSystemBars />
      <PostModalMobileContent ref={content} renderPanels={renderPanels} />
    </ModalWindow>
  );
}
