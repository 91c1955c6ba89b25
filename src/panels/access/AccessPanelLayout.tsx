import type { ReactNode } from 'react';
import { useChange } from '@/api/replies/useChange';
import { useKeepScreen } from '@/core/navigation/useKeepScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { askToKeepChanges } from '@/ui/legacy/askToKeepChanges';
import { PanelContainer } from '@/ui/legacy/PanelContainer';
import { View } from '@/ui/primitives';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';

type AccessPanelLayoutProps = {
  title: string;
  /** Whether to show a shadow below the header. True once the content has scrolled. */
  shadow: boolean;
  hasChanges: boolean;
  save: () => Promise<unknown>;
  close: () => void;
  children: ReactNode;
};

/** The frame of the panels for a board's members and privacy. Asks the user before it discards unsaved changes. */
export function AccessPanelLayout({
  hasChanges,
  save,
  close,
  children,
  ...frame
}: AccessPanelLayoutProps) {
  const { __ } = useTranslation();
  const { mutate: sendChanges, isPending: isSaving } = useChange({ change: save });
  useKeepScreen(hasChanges);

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
      // Don't ask whether to discard changes that are already being saved.
      promptChanges={async () => hasChanges && !isSaving && (await askToKeepChanges())}
    >
      <View className="flex-1">
        {children}
        {isSaving && <LoadingSpinnerOverlay shouldCloseOnPress={false} />}
      </View>
    </PanelContainer>
  );
}
