import { type ComponentType, type ReactNode, useEffect, useEffectEvent } from 'react';
import { Animated, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenBack } from '@/core/navigation/useScreenBack';
import { getSafeAreaPadding } from '../getSafeAreaPadding';
import { useOverlayAnimation } from '../motion/useOverlayAnimation';
import { useOnHide } from '../motion/useOnHide';
import { type ClassName, View } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';
import { Backdrop } from './Backdrop';
import { ModalWindow } from './ModalWindow';
import { LayerContent } from './WindowContent';

type Mechanism = 'modal' | 'absolute-view';

/**
 * The props of the view that positions the card. Pass a `DialogContainerComponent` to replace this view, for example
 * with one that avoids the keyboard.
 */
export type DialogContainerProps = Pick<ViewProps, 'style' | 'pointerEvents' | 'children'> & {
  mechanism: Mechanism;
};

export type DialogProps = {
  visible: boolean;
  onShow?: () => void;
  /** Called when the dialog has faded out. */
  onDismiss?: () => void;
  /**
   * Called when the user presses the backdrop or back button, or uses the escape gesture. Set `visible` to false here.
   */
  onRequestClose?: () => void;
  /** "modal" opens a separate window. "absolute-view" opens a layer inside the parent view. */
  mechanism?: Mechanism;
  hasBackdrop?: boolean;
  shouldDismissOnPressBackdrop?: boolean;
  backdropStyle?: StyleProp<ViewStyle>;
  DialogContainerComponent?: ComponentType<DialogContainerProps>;
  dialogContainerStyle?: StyleProp<ViewStyle>;
  dialogStyle?: StyleProp<ViewStyle>;
  /** `className` and `style` have no effect on a dialog in a separate window. */
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Additional content outside the card, such as a bar above the keyboard. */
  overflowContent?: ReactNode;
};

/** A card in the centre of the dimmed screen, for any content. For a message with buttons, use `AlertDialog`. */
export function Dialog({
  mechanism = 'modal',
  className,
  style,
  onShow,
  onDismiss,
  ...props
}: DialogProps) {
  const { visible, onRequestClose } = props;
  const { progress, isRendered } = useOverlayAnimation(visible);
  useOnHide(isRendered, onDismiss);
  const content = <DialogContent {...props} mechanism={mechanism} progress={progress} />;

  if (mechanism === 'absolute-view') {
    return (
      <View
        accessibilityViewIsModal={visible}
        pointerEvents="box-none"
        className={['absolute inset-0', className]}
        style={style}
        onAccessibilityEscape={onRequestClose}
      >
        {visible && <LayerEvents onShow={onShow} onBack={onRequestClose} />}
        {isRendered && <LayerContent isClosing={!visible}>{content}</LayerContent>}
      </View>
    );
  }
  return (
    <ModalWindow
      visible={isRendered}
      isClosing={!visible}
      onShow={onShow}
      onRequestClose={onRequestClose}
    >
      <View className="flex-1" onAccessibilityEscape={onRequestClose}>
        {content}
      </View>
    </ModalWindow>
  );
}

/**
 * Reports when a dialog inside a screen opens, and when the user presses the back button. For a dialog in a separate
 * window, `ModalWindow` does this.
 */
function LayerEvents({ onShow, onBack }: { onShow?: () => void; onBack?: () => void }) {
  const reportShow = useEffectEvent(() => onShow?.());
  useEffect(() => reportShow(), []);
  useScreenBack(() => onBack?.());
  return null;
}

type DialogContentProps = Omit<
  DialogProps,
  'visible' | 'className' | 'style' | 'onShow' | 'onDismiss'
> & {
  mechanism: Mechanism;
  progress: Animated.Value;
};

function DialogContent({
  onRequestClose,
  mechanism,
  progress,
  hasBackdrop = true,
  shouldDismissOnPressBackdrop = true,
  backdropStyle,
  DialogContainerComponent = DialogContainer,
  dialogContainerStyle,
  dialogStyle,
  children,
  overflowContent,
}: DialogContentProps) {
  const tailwind = useTailwind();
  const fullSize = tailwind('flex-1 items-center justify-center');
  // Keep the card clear of the system bars. The backdrop extends behind them.
  const padding = getSafeAreaPadding(useSafeAreaInsets());

  return (
    <View pointerEvents="box-none" style={[fullSize, padding]}>
      {hasBackdrop && (
        <Backdrop
          opacity={progress}
          style={backdropStyle}
          onPress={shouldDismissOnPressBackdrop ? onRequestClose : undefined}
        />
      )}
      <DialogContainerComponent
        mechanism={mechanism}
        pointerEvents="box-none"
        style={[fullSize, { alignSelf: 'stretch' }, dialogContainerStyle]}
      >
        <Animated.View
          accessibilityRole="alert"
          style={[
            tailwind('bg-light-ui dark:bg-dark-ui rounded-3xl shadow p-4 items-center flex-shrink'),
            {
              opacity: progress,
              transform: [
                {
                  translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [24, 0] }),
                },
              ],
            },
            dialogStyle,
          ]}
        >
          {children}
        </Animated.View>
      </DialogContainerComponent>
      {overflowContent}
    </View>
  );
}

const DialogContainer = ({ mechanism, ...props }: DialogContainerProps) => <View {...props} />;
