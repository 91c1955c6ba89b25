import { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  type View as NativeView,
  type ViewStyle,
} from 'react-native';
import { blockKeyboardInput } from '@/platform/keyboardInputLock';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { View } from '../primitives';

/**
 * How long the overlay ignores taps after it appears, in milliseconds. Such an early tap is probably the second tap of
 * a double tap on the button below the overlay.
 */
const graceTime = 1000;

type LoadingSpinnerOverlayProps = {
  /** Called when a tap has hidden the overlay. */
  close?: () => void;
  shouldCloseOnPress?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function LoadingSpinnerOverlay({
  close,
  shouldCloseOnPress = true,
  style,
}: LoadingSpinnerOverlayProps) {
  const [isShown, setIsShown] = useState(true);
  const overlay = useRef<NativeView>(null);
  const shownAt = useRef(0);

  useEffect(() => {
    if (!isShown) return;
    shownAt.current = Date.now();
    return blockKeyboardInput(overlay.current);
  }, [isShown]);

  if (!isShown) return null;
  return (
    <PressableOpacity
      ref={overlay}
      accessibilityRole="progressbar"
      accessibilityLabel="loading.spinner"
      disabled={!shouldCloseOnPress}
      // Block taps even while disabled. In browsers, a disabled button would let them through to the content below.
      pointerEvents="auto"
      className="absolute inset-0 items-center justify-center"
      style={[{ zIndex: 3001 }, style]}
      onPress={() => {
        if (Date.now() - shownAt.current < graceTime) return;
        setIsShown(false);
        close?.();
      }}
    >
      <View
        className="w-20 h-20 rounded-[10px] justify-center"
        style={{ backgroundColor: 'rgba(0,0,0,0.7)' }}
      >
        <ActivityIndicator aria-hidden size="large" color="white" />
      </View>
    </PressableOpacity>
  );
}
