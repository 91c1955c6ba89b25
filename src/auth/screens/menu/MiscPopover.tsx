import { type ReactElement, useEffect, useRef } from 'react';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { useMiscMenu } from './useMiscMenu';

type MiscPopoverProps = {
  popoverVisible: boolean;
  setPopoverVisible: (isVisible: boolean) => void;
  /** The menu opens below this button. */
  children: ReactElement;
};

/** The "More" menu on tablets. Phones use `MiscVerticalDrawer`. */
export function MiscPopover({ popoverVisible, setPopoverVisible, children }: MiscPopoverProps) {
  const { __ } = useTranslation();
  const popover = useRef<ModalHandle>(null);
  const dismiss = () => popover.current?.dismissDialog();
  const { isChoosingLanguage, showEntries, content } = useMiscMenu(dismiss);

  // Close the popover when the text direction changes, because its button moves to the other side of the screen.
  const { rtl } = useLocale();
  useEffect(() => popover.current?.dismissDialog(), [rtl]);

  return (
    <PopoverModal
      ref={popover}
      visible={popoverVisible}
      arrangement={{ position: 'bottom', alignment: 'trailing' }}
      popoverStyle={{ width: 310, paddingHorizontal: 16 }}
      header={
        isChoosingLanguage
          ? { CenterContent: __('Choose language'), titleVariant: 'heading-4' }
          : undefined
      }
      PopoverContent={content}
      onDismiss={() => {
        setPopoverVisible(false);
        showEntries();
      }}
    >
      {children}
    </PopoverModal>
  );
}
