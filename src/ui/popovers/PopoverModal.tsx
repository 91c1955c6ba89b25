import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type StyleProp,
  useWindowDimensions,
  View as PlainView,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { type ModalContentProps, type ModalHandle, withModal } from '../dialogs/withModal';
import { BaseHeader, type BaseHeaderProps } from '../headers/BaseHeader';
import { View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';
import { useTailwind, useTailwindEnvironment } from '../theme/TailwindContainer';
import { type PopoverOptions, type Rectangle, getPopoverPosition } from './getPopoverPosition';

type BoxOptions = PopoverOptions & {
  PopoverContent: SlotContent;
  header?: BaseHeaderProps;
  popoverStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

type PopoverModalProps = BoxOptions & {
  ref?: Ref<ModalHandle>;
  visible: boolean;
  onDismiss: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  /** The popover opens next to this element. */
  children: ReactNode;
};

export function PopoverModal({
  ref,
  visible,
  onDismiss,
  buttonStyle,
  children,
  ...popoverProps
}: PopoverModalProps) {
  const button = useRef<PlainView>(null);
  const window = useWindowDimensions();
  const { visibility } = useKeyboard();
  const [anchor, setAnchor] = useState<Rectangle>();

  // The popover closes the keyboard, which can move the element that opened it. So measure again after that.
  useEffect(() => {
    if (!visible) return;
    button.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  }, [visible, window.width, window.height, visibility]);

  return (
    <>
      <PlainView ref={button} collapsable={false} style={buttonStyle}>
        {children}
      </PlainView>
      {anchor && (
        <PopoverWindow
          {...popoverProps}
          ref={ref}
          visible={visible}
          anchor={anchor}
          onDismiss={onDismiss}
        />
      )}
    </>
  );
}

type PopoverBoxProps = ModalContentProps & BoxOptions & { anchor: Rectangle };

/** The minimum distance from the edges of the screen, in points. */
const margin = 8;

function PopoverBox({
  dialogAnim,
  anchor,
  PopoverContent,
  header,
  popoverStyle,
  contentContainerStyle,
  ...options
}: PopoverBoxProps) {
  const tailwind = useTailwind();
  const { direction } = useTailwindEnvironment();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [size, setSize] = useState<{ width: number; height: number }>();

  const availableArea = {
    x: insets.left + margin,
    y: insets.top + margin,
    width: window.width - insets.left - insets.right - 2 * margin,
    height: window.height - insets.top - insets.bottom - 2 * margin,
  };
  // Undefined until the popover has been measured, because the position depends on its size.
  const position =
    size && getPopoverPosition(anchor, size, availableArea, direction === 'rtl', options);
  // If the popover can't shift up, it can use only the space below its top edge.
  const heightAbove = position && !options.autoShiftY ? position.top - availableArea.y : 0;

  return (
    <Animated.View
      accessibilityViewIsModal
      style={[
        tailwind(
          'absolute rounded-2xl shadow overflow-hidden bg-popover-light dark:bg-popover-dark',
        ),
        {
          maxWidth: availableArea.width,
          maxHeight: availableArea.height - heightAbove,
          opacity: position ? dialogAnim : 0,
        },
        position,
        popoverStyle,
      ]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {header && <BaseHeader {...header} style={[{ margin: 16 }, header.style]} />}
      <View className="flex-shrink" style={contentContainerStyle}>
        <Slot content={PopoverContent} />
      </View>
    </Animated.View>
  );
}

const PopoverWindow = withModal(PopoverBox);
