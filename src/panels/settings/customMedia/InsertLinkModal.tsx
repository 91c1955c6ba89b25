import { useState } from 'react';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { exampleAddressText } from '@/i18n/texts';
import { getTextToPaste } from '@/platform/clipboard';
import { parseUrlInput } from '../../parseUrlInput';
import { TextInputDialog } from '../../TextInputDialog';

type InsertLinkModalProps = {
  visible: boolean;
  onDismiss: () => void;
  onSubmit: (url: string) => void;
};

/** Asks for the URL of a picture. Keeps the typed text for the next time the dialog opens. */
export function InsertLinkModal({ visible, onDismiss, onSubmit }: InsertLinkModalProps) {
  const { __ } = useTranslation();
  const [text, setText] = useState('');
  const [errorMessage, setErrorMessage] = useState<string>();

  function changeText(next: string) {
    setText(next);
    setErrorMessage(undefined);
  }
  function submit() {
    const url = parseUrlInput(text);
    if (url) onSubmit(url);
    else setErrorMessage(__('Invalid URL'));
  }
  function cancel() {
    setErrorMessage(undefined);
    onDismiss();
  }

  return (
    <TextInputDialog
      visible={visible}
      title={__('Enter URL')}
      value={text}
      placeholder={__(exampleAddressText, { address: `${Settings.FULL_HOST}/` })}
      errorMessage={errorMessage}
      keyboardType="url"
      leftButton={{
        title: __('Paste Clipboard'),
        onPress: async () => changeText(await getTextToPaste()),
      }}
      onChangeText={changeText}
      onSubmit={submit}
      onCancel={cancel}
      onDismiss={cancel}
    />
  );
}
