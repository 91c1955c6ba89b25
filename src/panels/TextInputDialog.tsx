import type { Ref } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { ScrollView, View } from '@/ui/primitives';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import { AppText } from '@/ui/text/AppText';

type TextInputDialogProps = Omit<TextFieldProps, 'ref' | 'onSubmitEditing'> & {
  ref?: Ref<ModalHandle>;
  visible: boolean;
  title: string;
  /** A secondary action, such as "Paste". */
  leftButton?: { title: string; onPress: () => void };
  isLoading?: boolean;
  onSubmit: () => void;
  onCancel: () => void;
  onDismiss: () => void;
};

export function TextInputDialog({
  ref,
  visible,
  title,
  leftButton,
  isLoading = false,
  onSubmit,
  onCancel,
  onDismiss,
  ...fieldProps
}: TextInputDialogProps) {
  const { __ } = useTranslation();
  return (
    <CenterBoxModal
      ref={ref}
      visible={visible}
      onDismiss={onDismiss}
      style={{ width: 336, maxWidth: '96%' }}
    >
      <ScrollView className="self-stretch" bounces={false}>
        <View className="p-4">
          <AppText variant="heading-2" accessibilityRole="header" className="text-center mb-4">
            {title}
          </AppText>
          <TextField
            accessibilityLabel={title}
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            {...fieldProps}
            onSubmitEditing={onSubmit}
          />
          <View className="flex-row-natural flex-wrap justify-between gap-2 mt-4">
            {leftButton ? <TextButton scale="sm" {...leftButton} /> : <View />}
            <View className="flex-row-natural flex-wrap flex-shrink justify-end gap-2">
              <TextButton
                scale="sm"
                buttonStyle="primary"
                title={__('Cancel')}
                onPress={onCancel}
              />
              <TextButton
                scale="sm"
                buttonStyle="primary"
                testID="submit-button"
                title={__('Submit')}
                onPress={onSubmit}
              />
            </View>
          </View>
        </View>
      </ScrollView>
      {isLoading && <LoadingSpinnerOverlay shouldCloseOnPress={false} />}
    </CenterBoxModal>
  );
}
