import { useRef } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { JoinCorkelDetails } from '../join/JoinCorkelDetails';

type JoinDialogProps = { visible: boolean; onDismiss: () => void; onPressEnterUrl: () => void };

export function JoinDialog({ visible, onDismiss, onPressEnterUrl }: JoinDialogProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const dialog = useRef<ModalHandle>(null);
  const close = () => dialog.current?.dismissDialog();

  return (
    <CenterBoxModal
      ref={dialog}
      visible={visible}
      onDismiss={onDismiss}
      style={{ width: 540, alignItems: 'stretch', padding: 16 }}
    >
      <BaseHeader
        LeadingContent={
          <IconButton icon="close" accessibilityLabel={__('Close')} onPress={close} />
        }
        CenterContent={__('Join a corkel')}
        style={tailwind('mb-4')}
      />
      <JoinCorkelDetails
        onPressItem={() => dismissParentModalWithDelay(close)}
        showUrlModal={() => dismissParentModalWithDelay(close, onPressEnterUrl)}
      />
    </CenterBoxModal>
  );
}
