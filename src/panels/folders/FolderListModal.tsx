import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Folder } from '@/records/Folder';
import { MODAL_MIN_WIDTH } from '@/ui/dialogs/BaseDialog';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { BottomDrawerModal } from '@/ui/drawers/BottomDrawerModal';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';
import { type CreateFolder, CreateNewFolderModal } from './CreateNewFolderModal';
import { FolderChooser } from './FolderChooser';

// This dialog needs its own notifications, because the app's would be hidden behind it.
const { NotificationContainer, NotificationModule } = createNotificationModule();

type FolderListModalProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  wallId: number;
  folders: readonly Folder[];
  onRefresh: () => void;
  onSubmitCreateFolder: CreateFolder;
};

export function FolderListModal({
  visible,
  setVisible,
  wallId,
  folders,
  onRefresh,
  onSubmitCreateFolder,
}: FolderListModalProps) {
  const { __ } = useTranslation();
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const isPhone = useFormFactor() === 'mobile';
  const modal = useRef<ModalHandle>(null);
  const [boxHeight, setBoxHeight] = useState(0);
  const [isNamingFolder, setIsNamingFolder] = useState(false);

  const content = (toastTop: number) => (
    <>
      <FolderChooser
        wallId={wallId}
        folders={folders}
        onRefresh={onRefresh}
        onPressClose={() => modal.current?.dismissDialog()}
        onPressNewFolder={() => setIsNamingFolder(true)}
        listStyle={isPhone ? { height: window.height, flexShrink: 1 } : undefined}
      />
      <CreateNewFolderModal
        visible={isNamingFolder}
        onDismiss={() => setIsNamingFolder(false)}
        onSubmitCreateFolder={onSubmitCreateFolder}
        onCreated={() => NotificationModule.show({ icon: 'checkmark', text: __('Folder added') })}
      />
      <NotificationContainer style={{ top: toastTop }} />
    </>
  );

  const modalProps = {
    ref: modal,
    visible,
    shouldMoveWithKeyboard: false,
    onDismiss: () => setVisible(false),
  };
  if (isPhone) {
    return (
      <BottomDrawerModal {...modalProps} useSafeArea={false}>
        {content(0)}
      </BottomDrawerModal>
    );
  }

  const availableHeight = window.height - top - bottom;
  return (
    <CenterBoxModal
      {...modalProps}
      style={{ width: MODAL_MIN_WIDTH, maxHeight: availableHeight - 40 }}
      onLayout={({ nativeEvent }) => setBoxHeight(nativeEvent.layout.height)}
    >
      {/* Notifications are positioned relative to the dialog, so move them up to the top of the screen. */}
      {content(16 - (availableHeight - boxHeight) / 2)}
    </CenterBoxModal>
  );
}
