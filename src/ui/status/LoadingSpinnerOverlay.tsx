import { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  type View as NativeView,
  type ViewStyle,
} from 'react-native';
import { holdKeys } from '@/platform/heldKeys';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { View } from '../primitives';
import { getColor } from '../theme/palette';
import { useThemeMatcher } from '../theme/useTheme';

/** An impatient second tap is meant for the button that it now covers. */
const graceTime = 1000;

type LoadingSpinnerOverlayProps = {
  /** Called when a tap has hidden the overlay. */
  close?: () => void;
  shouldCloseOnPress?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Covers its parent while something runs. A tap hides it, unless that must not be interrupted. */
export function LoadingSpinnerOverlay({
  close,
  shouldCloseOnPress = true,
  style,
}: LoadingSpinnerOverlayProps) {
  const { matchTheme } = useThemeMatcher();
  const [isShown, setIsShown] = useState(true);
  const cover = useRef<NativeView>(null);
  const shownAt = useRef(0);

  useEffect(() => {
    if (!isShown) return;
    shownAt.current = Date.now();
    return holdKeys(cover.current);
  }, [isShown]);

  if (!isShown) return null;
  return (
    <PressableOpacity
      ref={cover}
      accessibilityRole="progressbar"
      accessibilityLabel="loading.spinner"
      disabled={!shouldCloseOnPress}
      // In the browser, what is disabled would let the tap through to what it covers.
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
        style={{ backgroundColor: matchTheme('rgba(0,0,0,0.7)', getColor('dark-raised-200')) }}
      >
        <ActivityIndicator aria-hidden size="large" color="white" />
      </View>
    </PressableOpacity>
  );
}
