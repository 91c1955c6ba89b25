import { useRef, useState } from 'react';
import { isCorkelWallUrl } from '@/api/boards/wallUrl';
import { failureText } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { Settings } from '@/core/Settings';
import { onlyIf, whileHere } from '@/core/whileHere';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { PromptModal } from '@/ui/dialogs/PromptModal';
import { openCorkel } from './openCorkel';

/** Addresses stand on blackboards, and in a board's own settings, without their beginning. */
const fullAddress = (text: string) => (text.includes('://') ? text : `https://${text.trim()}`);

type EnterUrlModalProps = { visible: boolean; onDismiss: () => void };

/** Opens the board whose address somebody types or pastes. */
export function EnterUrlModal({ visible, onDismiss }: EnterUrlModalProps) {
  const { __ } = useTranslation();
  const [failure, setFailure] = useState<unknown>();
  // Only the service itself can tell that there is none.
  const isNotFound = failure instanceof Refusal;
  const openings = useRef(0);

  async function open(text: string, { setLoading }: AlertActions) {
    const opening = openings.current;
    setLoading(true);
    try {
      const isOpen = await openCorkel({
        url: fullAddress(text),
        wait: (answer) => onlyIf(() => openings.current === opening, whileHere(answer)),
      });
      if (!isOpen) throw new Refusal();
    } catch (error) {
      setFailure(error);
    }
    setLoading(false);
  }

  return (
    <PromptModal
      visible={visible}
      title={__('Enter URL')}
      placeholder={`${Settings.FULL_HOST}/about/us`}
      returnKeyType="done"
      keyboardType="url"
      autoCapitalize="none"
      errorMessage={
        isNotFound ? __('Corkel not found') : failure ? failureText(failure) : undefined
      }
      disableSubmitButtonCondition={(text) => isNotFound || !isCorkelWallUrl(fullAddress(text))}
      dismissDialogOnPressSubmit={false}
      onChangeText={() => setFailure(undefined)}
      onPressSubmit={open}
      onDismiss={() => {
        openings.current += 1;
        setFailure(undefined);
        onDismiss();
      }}
    />
  );
}
