import { useRef, useState, type ReactNode } from 'react';
import { useFormFactor } from '@/core/layout/useLayout';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import type { IconName } from '@/ui/icons/Icon';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type CloseThen = (action: () => void) => void;

type HeaderMenuProps = {
  icon: IconName;
  accessibilityLabel: string;
  /** Renders the menu. Pass an item's action to `closeThen`, which closes the menu before it runs the action. */
  children: (closeThen: CloseThen) => ReactNode;
};

type MenuContentProps = Pick<HeaderMenuProps, 'children'> & { closeThen: CloseThen };

// A separate component, because React's lint rules don't let `HeaderMenu` pass `children` a function that reads refs.
const MenuContent = ({ children, closeThen }: MenuContentProps) => children(closeThen);

/** A header button with a menu, which is a drawer on phones and a popover on larger devices. */
export function HeaderMenu({ children, ...buttonProps }: HeaderMenuProps) {
  const tailwind = useTailwind();
  const isPhone = useFormFactor() === 'mobile';
  const drawer = useRef<VerticalDrawerHandle>(null);
  const popover = useRef<ModalHandle>(null);
  const [isPopoverOpen, setIsPopoverOpen] = useState(false);

  const dismissDialogOrDrawer: CloseThen = (action) =>
    void dismissParentModalWithDelay(() => {
      drawer.current?.dismiss();
      popover.current?.dismissDialog();
    }, action);

  if (isPhone) {
    return (
      <>
        <NavigationHeader.TrailingButton
          {...buttonProps}
          style={tailwind('ms-6')}
          onPress={() => drawer.current?.present()}
        />
        <VerticalDrawer ref={drawer} contentContainerStyle={tailwind('px-2 pt-1 pb-3')}>
          <MenuContent closeThen={dismissDialogOrDrawer}>{children}</MenuContent>
        </VerticalDrawer>
      </>
    );
  }

  return (
    <PopoverModal
      ref={popover}
      visible={isPopoverOpen}
      onDismiss={() => setIsPopoverOpen(false)}
      arrangement={{ position: 'bottom', alignment: 'trailing' }}
      popoverStyle={{ minWidth: 240 }}
      contentContainerStyle={tailwind('px-4')}
      buttonStyle={tailwind('ms-6')}
      PopoverContent={<MenuContent closeThen={dismissDialogOrDrawer}>{children}</MenuContent>}
    >
      <NavigationHeader.TrailingButton {...buttonProps} onPress={() => setIsPopoverOpen(true)} />
    </PopoverModal>
  );
}
