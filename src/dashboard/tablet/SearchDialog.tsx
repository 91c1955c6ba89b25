import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { SEARCH_MODAL_WIDTH } from '@/core/layout/dashboardLayout';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { SearchContent } from '../join/SearchContent';

type SearchDialogProps = { visible: boolean; onDismiss: () => void };

export function SearchDialog({ visible, onDismiss }: SearchDialogProps) {
  const dialog = useRef<ModalHandle>(null);
  const { height } = useWindowDimensions();
  const close = () => dialog.current?.dismissDialog();

  return (
    <CenterBoxModal
      ref={dialog}
      visible={visible}
      onDismiss={onDismiss}
      // The box limits its own height, so request the full height of the window.
      style={{ width: SEARCH_MODAL_WIDTH, height, alignItems: 'stretch', paddingTop: 16 }}
    >
      <SearchContent onPressItem={() => dismissParentModalWithDelay(close)} onPressCancel={close} />
    </CenterBoxModal>
  );
}
