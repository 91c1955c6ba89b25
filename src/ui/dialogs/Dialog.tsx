import { type ComponentType, type ReactNode, useEffect, useEffectEvent } from 'react';
import { Animated, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenBack } from '@/core/navigation/useScreenBack';
import { edgePadding } from '../edgePadding';
import { useAppearance } from '../motion/useAppearance';
import { useOnHide } from '../motion/useOnHide';
import { type ClassName, View } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';
import { Backdrop } from './Backdrop';
import { ModalWindow } from './ModalWindow';
import { LayerContent } from './WindowContent';

type Mechanism = 'modal' | 'absolute-view';

/** What holds the card; it may move it out of the keyboard's way. */
export type DialogContainerProps = Pick<ViewProps, 'style' | 'pointerEvents' | 'children'> & {
  mechanism: Mechanism;
};

export type DialogProps = {
  visible: boolean;
  onShow?: () => void;
  /** Called when the dialog has faded. */
  onDismiss?: () => void;
  /** Asks the owner to turn `visible` off: the backdrop, the back button or the escape gesture was used. */
  onRequestClose?: () => void;
  /** A window of its own, or a layer of the view that holds the dialog. */
  mechanism?: Mechanism;
  hasBackdrop?: boolean;
  shouldDismissOnPressBackdrop?: boolean;
  backdropStyle?: StyleProp<ViewStyle>;
  DialogContainerComponent?: ComponentType<DialogContainerProps>;
  dialogContainerStyle?: StyleProp<ViewStyle>;
  dialogStyle?: StyleProp<ViewStyle>;
  /** For the layer of an "absolute-view". */
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Drawn above the card. */
  overflowContent?: ReactNode;
};

/** A card over a dimmed screen. */
export function Dialog({
  mechanism = 'modal',
  className,
  style,
  onShow,
  onDismiss,
  ...props
}: DialogProps) {
  const { visible, onRequestClose } = props;
  const { appearance, isDrawn } = useAppearance(visible);
  useOnHide(isDrawn, onDismiss);
  const content = <DialogContent {...props} mechanism={mechanism} appearance={appearance} />;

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
        {isDrawn && <LayerContent isClosing={!visible}>{content}</LayerContent>}
      </View>
    );
  }
  return (
    <ModalWindow
      visible={isDrawn}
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

/** What a window would report by itself. */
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
  appearance: Animated.Value;
};

function DialogContent({
  onRequestClose,
  mechanism,
  appearance,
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
  // Keeps the card clear of the system's bars, which the backdrop dims, too.
  const padding = edgePadding(useSafeAreaInsets());

  return (
    <View pointerEvents="box-none" style={[fullSize, padding]}>
      {hasBackdrop && (
        <Backdrop
          appearance={appearance}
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
              opacity: appearance,
              transform: [
                {
                  translateY: appearance.interpolate({ inputRange: [0, 1], outputRange: [24, 0] }),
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
