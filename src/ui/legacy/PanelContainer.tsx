import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useFormFactor } from '@/core/layout/useLayout';
import { useBoardTopInset } from '@/core/layout/useBoardTopInset';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { getInertProps } from '@/platform/getInertProps';
import { KeyboardAvoidingArea } from '../KeyboardAvoidingArea';
import { useDoubleTapGuard } from '../dialogs/doubleTapGuard';
import { FocusAwareNavigationBar } from '../headers/FocusAwareNavigationBar';
import { View } from '../primitives';
import { TextButton } from './panelControls';
import { UIColor } from './styles';
import Text from './Text';
import { tabletPanelWidth } from './usePanelWidth';
import { useSlideAnimation } from './useSlideAnimation';

export type PanelContainerHandle = { closeAnimation: () => void };

/**
 * Registers a panel's close function so that the board's screen can close the panel, for example with the back button.
 * Returns a function that unregisters it.
 */
export const RegisterPanelContext = createContext((_close: () => void) => () => {});

type PanelContainerProps = {
  ref?: Ref<PanelContainerHandle>;
  title: string;
  /** Called when the panel has closed. Unmount it here. */
  close?: () => void;
  /** Whether the panel slides in from the side instead of from below. */
  pushAnimation?: boolean;
  /** Whether the panel is on top of another one. */
  child?: boolean;
  /** A panel on top of this one. */
  childPanel?: ReactNode;
  /** Called before the panel closes. If it resolves to true, the panel stays open. */
  promptChanges?: () => Promise<boolean>;
  leftButton?: { title: string };
  rightButton?: { title: string; action: () => void; enabled?: boolean };
  /** Shows a shadow below the header. Set this while the content is scrolled. */
  shadow?: boolean;
  children?: ReactNode;
};

/** The layout of the older panels that open over a board: a header with the content below it. */
export function PanelContainer({
  ref,
  title,
  close,
  pushAnimation = true,
  child = false,
  childPanel,
  promptChanges,
  leftButton,
  rightButton,
  shadow = false,
  children,
}: PanelContainerProps) {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const window = useWindowDimensions();
  const top = useBoardTopInset();
  const isTablet = useFormFactor() === 'tablet';
  const isClosing = useRef(false);
  const { backdropOpacity, offset, animate } = useSlideAnimation();
  useDoubleTapGuard();

  async function closeAnimation() {
    if (isClosing.current) return;
    isClosing.current = true;
    if (await promptChanges?.()) {
      isClosing.current = false;
      return;
    }
    Animated.sequence([animate(offset, 1, 300), animate(backdropOpacity, 0, 150)]).start(() =>
      close?.(),
    );
  }
  useImperativeHandle(ref, () => ({ closeAnimation }));

  const registerPanel = useContext(RegisterPanelContext);
  const closeForScreen = useEffectEvent(closeAnimation);
  useEffect(() => registerPanel(() => void closeForScreen()), [registerPanel]);

  const open = useEffectEvent(() =>
    Animated.sequence([animate(backdropOpacity, 1, 150), animate(offset, 0, 300)]).start(),
  );
  useEffect(() => open(), []);

  const endOffset = rtl ? -window.width : window.width;
  const distance = offset.interpolate({
    inputRange: [0, 1],
    outputRange: [0, pushAnimation ? endOffset : window.height],
  });
  const { title: leftTitle = child ? __('Back') : __('Close') } = leftButton ?? {};

  return (
    <Animated.View
      accessibilityViewIsModal
      onAccessibilityEscape={closeAnimation}
      style={[styles.layer, isTablet && !child && styles.dimmed, { opacity: backdropOpacity }]}
    >
      {!isTablet && <FocusAwareNavigationBar style="dark" />}
      {childPanel}
      <Animated.View
        {...getInertProps(Boolean(childPanel))}
        style={[
          styles.frame,
          { top },
          rtl ? { left: 0 } : { right: 0 },
          { width: isTablet ? tabletPanelWidth : '100%' },
          isIOS && styles.rounded,
          !child && styles.raised,
          { transform: [pushAnimation ? { translateX: distance } : { translateY: distance }] },
        ]}
      >
        <View
          className="min-h-12 flex-row-natural items-center justify-between"
          style={[styles.header, shadow && styles.headerShadow]}
        >
          <TextButton text={leftTitle} action={closeAnimation} />
          <Text
            ref={childPanel ? undefined : setAccessibilityFocus}
            accessibilityRole="header"
            numberOfLines={2}
            ellipsizeMode="tail"
            style={[styles.title, { maxWidth: window.width / 2 }]}
          >
            {title}
          </Text>
          {rightButton ? (
            <TextButton
              text={rightButton.title}
              disabled={rightButton.enabled === false}
              action={rightButton.action}
            />
          ) : (
            <View className="w-16" />
          )}
        </View>
        <KeyboardAvoidingArea>{children}</KeyboardAvoidingArea>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 1000 },
  dimmed: { backgroundColor: UIColor.blackOverlay },
  frame: {
    position: 'absolute',
    bottom: 0,
    overflow: 'hidden',
    backgroundColor: UIColor.background.white,
  },
  rounded: { marginTop: 20, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  raised: { boxShadow: '0 0 8px rgba(0, 0, 0, 0.3)' },
  header: { backgroundColor: UIColor.white, zIndex: 1 },
  headerShadow: { boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)' },
  title: {
    flexShrink: 1,
    color: UIColor.body,
    fontSize: 16,
    fontWeight: '700',
    textAlign: 'center',
  },
});
