import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StatusBar, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/i18n/IntlProvider';
import { useNativeDriver } from '@/platform/nativeDriver';
import type { MenuPopoverOptions, WishMenuManifest } from '@/surface/menu/WishMenuManifest';
import { Backdrop } from '@/ui/dialogs/Backdrop';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { FocusAwareNavigationBar } from '@/ui/headers/FocusAwareNavigationBar';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { getMenuPosition, POPOVER_MENU_WIDTH } from './getMenuPosition';
import { WishMenuView, type WishMenuViewProps } from './WishMenuView';

type WishMenuModalProps = Partial<MenuPopoverOptions> &
  Pick<WishMenuViewProps, 'onPressActionItem' | 'onPressColorItem'> & {
    visible: boolean;
    manifest: WishMenuManifest | null;
    /** Called after the menu has closed without a choice. */
    onRequestClose: () => void;
    /** Whether the menu appears next to the element that opened it, instead of as a sheet at the bottom. */
    showAsPopover: boolean;
  };

/** A post's menu. If `visible` turns false, the menu disappears without an animation. */
export const WishMenuModal = ({ visible, manifest, ...props }: WishMenuModalProps) =>
  visible && manifest && <OpenMenu {...props} manifest={manifest} />;

type OpenMenuProps = Omit<WishMenuModalProps, 'visible'> & { manifest: WishMenuManifest };

function OpenMenu({
  manifest,
  onRequestClose,
  showAsPopover,
  triggerRect,
  placement = 'sideBySide',
  ...handlers
}: OpenMenuProps) {
  const tailwind = useTailwind();
  const { rtl } = useLocale();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { popoverBackdropAnim, popoverAnim, isClosing, close } = useMenuAnimation(onRequestClose);
  const [popoverContentSize, setPopoverContentSize] = useState({ width: 0, height: 0 });

  const safeWindowHeight = window.height - insets.bottom - (StatusBar.currentHeight ?? 0);
  const isPopover = showAsPopover && triggerRect !== undefined;
  const view = (
    <WishMenuView
      {...handlers}
      manifest={manifest}
      menuStyle={isPopover ? 'compact' : 'default'}
      paddingBottom={isPopover ? 0 : Math.max(24, insets.bottom)}
      onContentSizeChange={setPopoverContentSize}
    />
  );

  function renderPopover(options: MenuPopoverOptions) {
    const height = Math.min(popoverContentSize.height, safeWindowHeight - insets.top);
    const available = { width: window.width, height: safeWindowHeight };
    const popover = { width: POPOVER_MENU_WIDTH, height };
    const { left, top, origin } = getMenuPosition(options, popover, available, rtl);
    return (
      <Animated.View
        style={[
          tailwind('absolute overflow-hidden rounded-2xl shadow'),
          tailwind('bg-popover-light dark:bg-popover-dark'),
          {
            left,
            top,
            width: POPOVER_MENU_WIDTH,
            maxHeight: safeWindowHeight - Math.max(top, insets.top),
            opacity: popoverAnim,
            transform: [{ scale: popoverAnim }],
            transformOrigin: origin,
          },
        ]}
      >
        {view}
      </Animated.View>
    );
  }

  const renderSheet = () => (
    <Animated.View
      style={[
        tailwind('absolute bottom-0 inset-x-0 overflow-hidden rounded-t-3xl'),
        tailwind('bg-light-ui dark:bg-dark-ui'),
        {
          maxHeight: window.height - insets.top - 24,
          boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.2)',
          transform: [
            {
              translateY: popoverAnim.interpolate({
                inputRange: [0, 1],
                outputRange: [popoverContentSize.height || window.height, 0],
              }),
            },
          ],
        },
      ]}
    >
      <FocusAwareNavigationBar />
      {view}
    </Animated.View>
  );

  return (
    <ModalWindow isClosing={isClosing} onRequestClose={close} onCovered={onRequestClose}>
      <Backdrop
        opacity={popoverBackdropAnim}
        className={
          isPopover ? 'bg-light-modal-popover dark:bg-dark-modal-popover' : 'bg-transparent'
        }
        onPress={close}
      />
      {isPopover ? renderPopover({ triggerRect, placement }) : renderSheet()}
    </ModalWindow>
  );
}

/** Plays the opening animation on mount, and calls `onClosed` after the closing animation. */
function useMenuAnimation(onClosed: () => void) {
  const isMotionReduced = useIsMotionReduced();
  const [popoverBackdropAnim] = useState(() => new Animated.Value(0));
  const [popoverAnim] = useState(() => new Animated.Value(0));
  const [isClosing, setIsClosing] = useState(false);

  const animate = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, { toValue, duration: isMotionReduced ? 0 : duration, useNativeDriver });

  const open = useEffectEvent(() => {
    animate(popoverBackdropAnim, 1, 300).start();
    animate(popoverAnim, 1, 300).start();
  });
  useEffect(() => open(), []);

  function close() {
    if (isClosing) return;
    setIsClosing(true);
    animate(popoverBackdropAnim, 0, 300).start();
    animate(popoverAnim, 0, 200).start(({ finished }) => finished && onClosed());
  }
  return { popoverBackdropAnim, popoverAnim, isClosing, close };
}
