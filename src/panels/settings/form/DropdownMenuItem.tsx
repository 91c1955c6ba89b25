import { type ReactNode, useRef, useState } from 'react';
import { colorPair } from '@/ui/buttons/buttonColors';
import { TextButton } from '@/ui/buttons/TextButton';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { ScrollView, View } from '@/ui/primitives';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { StaticMenuItem } from './BaseMenuItem';

type DropdownMenuItemProps = {
  title: string;
  description: string;
  /** The current value, shown on the button. */
  value: string;
  icon?: IconName;
  onOpen?: () => void;
  /** Renders the options in the popover. */
  children: (close: () => void) => ReactNode;
};

/**
 * `close` reads a ref, so React's rules don't allow `DropdownMenuItem` to call `children(close)` while rendering. This
 * component receives it as a prop instead.
 */
const Choices = ({
  children,
  close,
}: Pick<DropdownMenuItemProps, 'children'> & { close: () => void }) => children(close);

/** A settings row with a button that shows the current value and opens a popover with the options. */
export function DropdownMenuItem({
  title,
  description,
  value,
  icon,
  onOpen,
  children,
}: DropdownMenuItemProps) {
  const tailwind = useTailwind();
  const popover = useRef<ModalHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => popover.current?.dismissDialog();

  return (
    <StaticMenuItem
      listItemProps={{
        title,
        subtitle: description,
        trailingContentContainerStyle: { maxWidth: '100%' },
        TrailingContent: (
          <PopoverModal
            ref={popover}
            visible={isOpen}
            onDismiss={() => setIsOpen(false)}
            arrangement={{ position: 'bottom', alignment: 'trailing' }}
            offsetY={4}
            autoFlipY
            autoShiftY
            popoverStyle={{ width: 256 }}
            PopoverContent={
              <ScrollView contentContainerStyle={tailwind('px-4 py-2')}>
                <View accessibilityRole="radiogroup" accessibilityLabel={title}>
                  <Choices close={close}>{children}</Choices>
                </View>
              </ScrollView>
            }
          >
            <TextButton
              title={value}
              titleVariant="body-copy"
              accessibilityLabel={`${title}: ${value}`}
              accessibilityState={{ expanded: isOpen }}
              buttonStyle={dropdownButton}
              style={tailwind('px-3 rounded-xl')}
              LeadingContent={icon && <Icon name={icon} size={16} className={secondaryTextClass} />}
              leadingContentClassName="me-2"
              TrailingContent={<Icon name="disclosure" size={16} className={secondaryTextClass} />}
              trailingContentClassName="ms-2"
              onPress={() => {
                setIsOpen(true);
                onOpen?.();
              }}
            />
          </PopoverModal>
        ),
      }}
    />
  );
}

const dropdownButton = {
  backgroundColor: colorPair('light-ui-200', 'dark-ui-200'),
  color: {
    normal: colorPair('dark-text-100', 'light-text-100'),
    pressed: colorPair('dark-text-200', 'light-text-200'),
  },
};
