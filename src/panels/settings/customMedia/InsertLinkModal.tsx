import { useState } from 'react';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { exampleAddressText } from '@/i18n/texts';
import { pasteText } from '@/platform/clipboard';
import { TextButton } from '@/ui/buttons/TextButton';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import { TextField } from '@/ui/fields/TextField';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { enteredAddress } from './enteredAddress';

type InsertLinkModalProps = {
  visible: boolean;
  onDismiss: () => void;
  onSubmit: (url: string) => void;
};

/** Asks for the address of a picture. What was typed is still there at the next opening. */
export function InsertLinkModal({ visible, onDismiss, onSubmit }: InsertLinkModalProps) {
  const { __ } = useTranslation();
  const [text, setText] = useState('');
  const [errorMessage, setErrorMessage] = useState<string>();

  function submit() {
    const url = enteredAddress(text);
    if (url) onSubmit(url);
    else setErrorMessage(__('Invalid URL'));
  }
  function cancel() {
    setErrorMessage(undefined);
    onDismiss();
  }

  return (
    <CenterBoxModal visible={visible} onDismiss={cancel} style={{ width: 336, maxWidth: '96%' }}>
      <ScrollView className="self-stretch" keyboardShouldPersistTaps="handled" bounces={false}>
        <View className="p-4">
          <AppText variant="heading-2" accessibilityRole="header" className="text-center mb-4">
            {__('Enter URL')}
          </AppText>
          <TextField
            accessibilityLabel={__('Enter URL')}
            value={text}
            placeholder={__(exampleAddressText, { address: `${Settings.FULL_HOST}/` })}
            errorMessage={errorMessage}
            keyboardType="url"
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            onChangeText={setText}
            onSubmitEditing={submit}
          />
          <View className="flex-row-natural flex-wrap justify-between gap-2 mt-4">
            <TextButton
              scale="sm"
              title={__('Paste Clipboard')}
              onPress={async () => setText(await pasteText())}
            />
            <View className="flex-row-natural gap-x-2">
              <TextButton scale="sm" buttonStyle="primary" title={__('Cancel')} onPress={cancel} />
              <TextButton scale="sm" buttonStyle="primary" title={__('Submit')} onPress={submit} />
            </View>
          </View>
        </View>
      </ScrollView>
    </CenterBoxModal>
  );
}
