import { useRef, useState } from 'react';
import { isCorkelWallUrl } from '@/api/boards/wallUrl';
import { Settings } from '@/core/Settings';
import { onlyIf, whileHere } from '@/core/whileHere';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { PromptModal } from '@/ui/dialogs/PromptModal';
import { openCorkel } from './openCorkel';

type EnterUrlModalProps = { visible: boolean; onDismiss: () => void };

/** Opens the board whose address somebody types or pastes. */
export function EnterUrlModal({ visible, onDismiss }: EnterUrlModalProps) {
  const { __ } = useTranslation();
  const [isNotFound, setIsNotFound] = useState(false);
  const openings = useRef(0);

  async function open(url: string, { setLoading }: AlertActions) {
    const opening = openings.current;
    setLoading(true);
    try {
      await openCorkel({
        url,
        wait: (answer) => onlyIf(() => openings.current === opening, whileHere(answer)),
      });
    } catch {
      setIsNotFound(true);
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
      errorMessage={isNotFound ? __('Corkel not found') : undefined}
      disableSubmitButtonCondition={(text) => isNotFound || !isCorkelWallUrl(text)}
      dismissDialogOnPressSubmit={false}
      onChangeText={() => setIsNotFound(false)}
      onPressSubmit={open}
      onDismiss={() => {
        openings.current += 1;
        setIsNotFound(false);
        onDismiss();
      }}
    />
  );
}
