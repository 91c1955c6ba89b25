import { useRef, useState } from 'react';
import { MODAL_MIN_WIDTH } from '@/core/layout/dashboardLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import { PromptField } from '@/ui/dialogs/PromptField';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { ModalHeader, type ModalHeaderProps } from './ModalHeader';
import { useRandomCode } from './useRandomCode';

type DeleteWallModalProps = {
  visible: boolean;
  wallInfo: ModalHeaderProps;
  onDismiss: () => void;
  onConfirmDelete: () => void;
};

const codeLength = 4;

/** Deletes a board only for somebody who types a code, since nothing brings it back. */
export function DeleteWallModal({
  visible,
  wallInfo,
  onDismiss,
  onConfirmDelete,
}: DeleteWallModalProps) {
  const { __ } = useTranslation();
  const dialog = useRef<ModalHandle>(null);
  const { randomCode, regenerateCode } = useRandomCode(codeLength);
  const [typedCode, setTypedCode] = useState('');

  function startAgain() {
    setTypedCode('');
    regenerateCode();
  }
  function cancel() {
    dialog.current?.dismissDialog();
    startAgain();
  }
  function confirm() {
    if (typedCode === randomCode) {
      onConfirmDelete();
      dialog.current?.dismissDialog();
    }
    startAgain();
  }

  return (
    <CenterBoxModal
      ref={dialog}
      visible={visible}
      onDismiss={onDismiss}
      style={{ width: MODAL_MIN_WIDTH, maxWidth: '90%' }}
    >
      <ModalHeader {...wallInfo} />
      <View className="flex-shrink self-stretch rounded-2xl bg-light-ui dark:bg-dark-ui">
        <ScrollView
          className="flex-grow-0 flex-shrink"
          contentContainerClassName="px-4 pt-5 pb-4"
          keyboardShouldPersistTaps="handled"
        >
          <AppText variant="heading-3" accessibilityRole="header">
            {__('Delete this corkel?')}
          </AppText>
          <AppText variant="body-sm" className="mt-1 mb-4">
            {__('This action cannot be undone.\nEnter this code to proceed: ')}
            <AppText variant="body-sm-bold">{randomCode}</AppText>
          </AppText>
          <PromptField
            accessibilityLabel={__('Delete this corkel?')}
            keyboardType="number-pad"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            maxLength={codeLength}
            value={typedCode}
            onChangeText={setTypedCode}
          />
        </ScrollView>
        <View className="flex-row-natural gap-x-3 px-4 pb-4">
          <View className="flex-1">
            <TextButton title={__('Cancel')} onPress={cancel} />
          </View>
          <View className="flex-1">
            <TextButton title={__('Delete')} buttonStyle="destructive" onPress={confirm} />
          </View>
        </View>
      </View>
    </CenterBoxModal>
  );
}
