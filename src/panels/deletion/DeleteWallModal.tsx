import { useRef, useState } from 'react';
import { useHasEnoughHeight } from '@/core/keyboard/useHasEnoughHeight';
import { toAsciiDigits } from '@/core/toAsciiDigits';
import { useTranslation } from '@/i18n/IntlProvider';
import { confirmationCodeText } from '@/i18n/texts';
import { TextButton } from '@/ui/buttons/TextButton';
import { MODAL_MIN_WIDTH } from '@/ui/dialogs/BaseDialog';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import { ButtonRow, DialogBody } from '@/ui/dialogs/DialogBody';
import { PromptField } from '@/ui/dialogs/PromptField';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { ModalHeader, type ModalHeaderProps } from '../ModalHeader';
import { useRandomCode } from './useRandomCode';

type DeleteWallModalProps = {
  visible: boolean;
  wallInfo: ModalHeaderProps;
  onDismiss: () => void;
  onConfirmDelete: () => void;
};

const codeLength = 4;

/** Asks the user to type a code before the board is deleted, because the deletion can't be undone. */
export function DeleteWallModal({
  visible,
  wallInfo,
  onDismiss,
  onConfirmDelete,
}: DeleteWallModalProps) {
  const { __ } = useTranslation();
  const hasEnoughHeight = useHasEnoughHeight();
  const dialog = useRef<ModalHandle>(null);
  const { randomCode, regenerateCode } = useRandomCode(codeLength);
  const [typedCode, setTypedCode] = useState('');

  function resetCode() {
    setTypedCode('');
    regenerateCode();
  }
  function cancel() {
    dialog.current?.dismissDialog();
    resetCode();
  }
  function confirm() {
    if (toAsciiDigits(typedCode) === randomCode) {
      onConfirmDelete();
      dialog.current?.dismissDialog();
    }
    resetCode();
  }

  return (
    <CenterBoxModal
      ref={dialog}
      visible={visible}
      onDismiss={onDismiss}
      style={{ width: MODAL_MIN_WIDTH, maxWidth: '90%' }}
    >
      {hasEnoughHeight && <ModalHeader {...wallInfo} />}
      <View className="flex-shrink self-stretch px-4 rounded-2xl bg-light-ui dark:bg-dark-ui">
        <DialogBody
          buttons={
            <View className="mt-4 mb-4 self-stretch">
              <ButtonRow>
                <TextButton title={__('Cancel')} onPress={cancel} />
                <TextButton title={__('Delete')} buttonStyle="destructive" onPress={confirm} />
              </ButtonRow>
            </View>
          }
        >
          <View className="mt-5 self-stretch">
            <AppText variant="heading-3" accessibilityRole="header">
              {__('Delete this corkel?')}
            </AppText>
            <AppText variant="body-sm" className="mt-1 mb-4">
              {__(confirmationCodeText)}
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
          </View>
        </DialogBody>
      </View>
    </CenterBoxModal>
  );
}
