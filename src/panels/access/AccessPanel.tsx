import type { ReactNode } from 'react';
import { useChange } from '@/api/replies/useChange';
import { useTranslation } from '@/i18n/IntlProvider';
import { __ } from '@/i18n/runtime';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';
import { PanelContainer } from '@/ui/legacy/PanelContainer';
import { View } from '@/ui/primitives';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';

type AccessPanelProps = {
  title: string;
  /** Whether the content lies beneath the header. */
  shadow: boolean;
  hasChanges: boolean;
  save: () => Promise<unknown>;
  close: () => void;
  children: ReactNode;
};

/** The frame of a panel that changes who may do what on a board, all at once with "Save". */
export function AccessPanel({ hasChanges, save, close, children, ...frame }: AccessPanelProps) {
  const { __ } = useTranslation();
  const { mutate: sendChanges, isPending: isSaving } = useChange({ change: save });

  return (
    <PanelContainer
      {...frame}
      child
      close={close}
      leftButton={{ title: hasChanges ? __('Cancel') : __('Back') }}
      rightButton={{
        title: __('Save'),
        action: () => (hasChanges ? sendChanges(undefined, { onSuccess: close }) : close()),
        enabled: !isSaving,
      }}
      // What is on its way to the service can no longer be discarded.
      promptChanges={async () => hasChanges && !isSaving && (await wantsToKeepChanges())}
    >
      <View className="flex-1">
        {children}
        {isSaving && <LoadingSpinnerOverlay shouldCloseOnPress={false} />}
      </View>
    </PanelContainer>
  );
}

const wantsToKeepChanges = () =>
  new Promise<boolean>((resolve) =>
    AlertModule.showAlert({
      emojiIcon: warningSign,
      title: __('Discard changes?'),
      message: __('You have unsaved changes. Do you want to discard them?'),
      buttons: [
        { title: __('No'), onPress: () => resolve(true) },
        { title: __('Discard'), style: 'destructive', onPress: () => resolve(false) },
      ],
      onDismiss: () => resolve(true),
    }),
  );
