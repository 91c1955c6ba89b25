/*
 * Shows a "More" button that opens a folder's rename and delete entries in a popover. Pressing an
 * entry doesn't call the parent's handler directly: it goes through `closeThen`, which pairs the
 * handler with closing the popover, because both actions lead to another dialog.
 */
import { useRef, useState } from 'react';
import { MORE_MENU_MODAL_WIDTH } from '@/core/layout/dashboardLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { Icon } from '@/ui/icons/Icon';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { FolderEditMenuList } from './FolderEditMenuList';

type FolderMoreMenuProps = { onPressRename: () => void; onPressDelete: () => void };

/**
 * The negative margins on the button let its touch area be larger than the icon without making the
 * folder's row taller.
 */
export function FolderMoreMenu({ onPressRename, onPressDelete }: FolderMoreMenuProps) {
  const { __ } = useTranslation();
  const popover = useRef<ModalHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Hands over the closing and the action as two functions, so that the helper controls their
  // order and timing. The optional call makes the closing a no-op if the popover has already
  // unmounted.
  const closeThen = (action: () => void) =>
    dismissParentModalWithDelay(() => popover.current?.dismissDialog(), action);

  return (
    <PopoverModal
      ref={popover}
      visible={isOpen}
      arrangement={{ position: 'trailing', alignment: 'center' }}
      autoShiftY
      popoverStyle={{ width: MORE_MENU_MODAL_WIDTH }}
      PopoverContent={
        <FolderEditMenuList
          isSmall
          onPressRename={() => closeThen(onPressRename)}
          onPressDelete={() => closeThen(onPressDelete)}
        />
      }
      onDismiss={() => setIsOpen(false)}
    >
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={__('More')}
        className="-my-2 -me-3 w-11 square items-center justify-center"
        onPress={() => setIsOpen(true)}
      >
        <Icon name="more_vertical_thin" size={20} className={secondaryTextClass} />
      </PressableOpacity>
    </PopoverModal>
  );
}
