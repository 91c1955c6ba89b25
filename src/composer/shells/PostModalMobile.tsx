import { type ReactNode, type Ref, useRef } from 'react';
import { comeBack, ModalWindow } from '@/ui/dialogs/ModalWindow';
import { WindowBars } from '@/ui/headers/WindowBars';
import { usePostModalValue } from '../store/PostModalStore';
import { useForwardedImperativeHandle } from '../useForwardedImperativeHandle';
import { PostModalMobileContent } from './PostModalMobileContent';
import type { PostModalShellHandle } from './shellHandle';
import { useEditingCommands } from './useEditingCommands';

export type PostModalMobileProps = {
  ref?: Ref<PostModalShellHandle>;
  renderPanels: () => ReactNode;
};

/** The composer as a sheet over a phone's whole window. What it holds begins anew with each post that opens. */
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
      onCovered={comeBack}
    >
      <WindowBars />
      <PostModalMobileContent ref={content} renderPanels={renderPanels} />
    </ModalWindow>
  );
}
