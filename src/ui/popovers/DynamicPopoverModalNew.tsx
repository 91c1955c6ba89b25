import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Backdrop } from '../dialogs/Backdrop';
import { ModalWindow } from '../dialogs/ModalWindow';
import { BaseHeader, type BaseHeaderProps } from '../headers/BaseHeader';
import { useIsMotionReduced } from '../motion/useAnimationDuration';
import { useOnHide } from '../motion/useOnHide';
import { View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';

type DynamicPopoverModalNewProps = {
  visible: boolean;
  onShow?: () => void;
  /** Called once after `visible` has turned false. */
  onDismiss?: () => void;
  /** Asks the owner to turn `visible` off, after a press outside the card or the back button. */
  onRequestClose?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Drawn in place while the card is hidden. */
  children?: ReactNode;
  popoverContent: SlotContent;
  header?: BaseHeaderProps;
  /** Only the width counts; the height follows the content. */
  preferredSize?: { width?: number; height?: number };
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** A card in the middle of the dimmed screen. */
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
  const isMotionReduced = useIsMotionReduced();
  useOnHide(visible, onDismiss);

  return (
    <>
      {!visible && (
        <View collapsable={false} style={style}>
          {children}
        </View>
      )}
      <ModalWindow
        visible={visible}
        animationType={isMotionReduced ? 'none' : 'fade'}
        onShow={onShow}
        onRequestClose={onRequestClose}
      >
        <Backdrop
          className="bg-light-modal-popover dark:bg-dark-modal-popover"
          onPress={onRequestClose}
        />
        <View pointerEvents="box-none" className="flex-1 items-center justify-center p-4">
          <View
            accessibilityViewIsModal
            className="max-w-full max-h-full rounded-3xl shadow bg-light-ui dark:bg-dark-ui"
            style={{ width: preferredSize?.width ?? 320 }}
          >
            {header && <BaseHeader {...header} style={[{ margin: 16 }, header.style]} />}
            <View className={['flex-auto', header ? 'pt-0' : 'pt-4']} style={contentContainerStyle}>
              <Slot content={popoverContent} />
            </View>
          </View>
        </View>
      </ModalWindow>
    </>
  );
}
