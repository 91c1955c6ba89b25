import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Dialog } from '../dialogs/Dialog';
import { KeyboardAvoidingDialogContainerView } from '../dialogs/KeyboardAvoidingDialogContainerView';
import { BaseHeader, type BaseHeaderProps } from '../headers/BaseHeader';
import { View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';
import { useTailwind } from '../theme/TailwindContainer';

type DynamicPopoverModalNewProps = {
  visible: boolean;
  onShow?: () => void;
  /** Called when the card has faded out. */
  onDismiss?: () => void;
  /** Called when the user presses the back button or outside the card. Set `visible` to false here. */
  onRequestClose?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Rendered inline, but only while the card is closed. */
  children?: ReactNode;
  popoverContent: SlotContent;
  header?: BaseHeaderProps;
  /** Only the width is used. The height depends on the content. */
  preferredSize?: { width?: number; height?: number };
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Like `Dialog`, but with an optional header, and always above the keyboard. */
export function DynamicPopoverModalNew({
  visible,
  onShow,
  onDismiss,
  onRequestClose,
  style,
  children,
  popoverContent,
  header,
  preferredSize,
  contentContainerStyle,
}: DynamicPopoverModalNewProps) {
  const tailwind = useTailwind();

  return (
    <>
      {!visible && (
        <View collapsable={false} style={style}>
          {children}
        </View>
      )}
      <Dialog
        visible={visible}
        DialogContainerComponent={KeyboardAvoidingDialogContainerView}
        backdropStyle={tailwind('bg-light-modal-popover dark:bg-dark-modal-popover')}
        dialogContainerStyle={tailwind('p-4')}
        dialogStyle={[
          tailwind('p-0 items-stretch max-w-full'),
          { width: preferredSize?.width ?? 320 },
        ]}
        onShow={onShow}
        onDismiss={onDismiss}
        onRequestClose={onRequestClose}
      >
        {header && <BaseHeader {...header} style={[{ margin: 16 }, header.style]} />}
        <View className={['flex-auto', !header && 'pt-4']} style={contentContainerStyle}>
          <Slot content={popoverContent} />
        </View>
      </Dialog>
    </>
  );
}
