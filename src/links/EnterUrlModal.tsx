import { useRef, useState } from 'react';
import { isCorkelWallUrl } from '@/api/boards/wallUrl';
import { failureText } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { Settings } from '@/core/Settings';
import { settleOnlyIf, whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { PromptModal } from '@/ui/dialogs/PromptModal';
import { openCorkel } from './openCorkel';

/**
 * Adds "https://" if it is missing, because users often leave it out, for example when they type a URL from a
 * blackboard.
 */
const toFullUrl = (text: string) => (text.includes('://') ? text : `https://${text.trim()}`);

type EnterUrlModalProps = { visible: boolean; onDismiss: () => void };

export function EnterUrlModal({ visible, onDismiss }: EnterUrlModalProps) {
  const { __ } = useTranslation();
  const [failure, setFailure] = useState<unknown>();
  // If the service refuses the request, there is no such board. After a network error, the board may still exist.
  const isNotFound = failure instanceof Refusal;
  // If this number changes during a lookup, the user has closed the dialog, so the board doesn't open.
  const dismissals = useRef(0);

  async function open(text: string, { setLoading }: AlertActions) {
    const dismissalsBefore = dismissals.current;
    setLoading(true);
    try {
      const isOpen = await openCorkel({
        url: toFullUrl(text),
        wait: (request) =>
          settleOnlyIf(() => dismissals.current === dismissalsBefore, whileSameScreen(request)),
      });
      if (!isOpen) setFailure(new Refusal());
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
      disableSubmitButtonCondition={(text) => isNotFound || !isCorkelWallUrl(toFullUrl(text))}
      dismissDialogOnPressSubmit={false}
      onChangeText={() => setFailure(undefined)}
      onPressSubmit={open}
      onDismiss={() => {
        dismissals.current += 1;
        setFailure(undefined);
        onDismiss();
      }}
    />
  );
}
