import { type Key, useEffect, useLayoutEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lastTouch } from '@/platform/lastTouch';
import { createExternalStore } from '../createExternalStore';

/**
 * How long to ignore a second tap after a window has opened or closed, in milliseconds. Such an early tap is part of a
 * double tap, and was meant for the previous content.
 */
const graceTime = 300;
/** The maximum distance between the taps of a double tap, in points. */
const maxTapDistance = 40;

const closedWindowCount = createExternalStore(0);

/** Ignores the second tap of a double tap that closes a window or layer, because it would hit the content below. */
export function useDoubleTapGuard(isOpen = true) {
  useLayoutEffect(() => {
    if (isOpen) return () => closedWindowCount.set(closedWindowCount.get() + 1);
  }, [isOpen]);
}

/**
 * Ignores the second tap of a double tap that opens or closes a window, by covering the touched point for a moment.
 * Change `contentKey` whenever the window shows new content.
 */
export const DoubleTapGuard = ({ contentKey }: { contentKey?: Key | null }) => (
  <TemporaryTouchBlocker key={`${contentKey} ${closedWindowCount.useValue()}`} />
);

function TemporaryTouchBlocker() {
  const [touch] = useState(lastTouch);
  const [isNeeded, setIsNeeded] = useState(touch !== undefined);

  useEffect(() => {
    const timer = setTimeout(() => setIsNeeded(false), graceTime);
    return () => clearTimeout(timer);
  }, []);

  if (!touch || !isNeeded) return null;
  return (
    <TouchBlocker
      style={[spot, { left: touch.x - maxTapDistance, top: touch.y - maxTapDistance }]}
    />
  );
}

export const TouchBlocker = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View style={[{ zIndex: 2 }, style]} onStartShouldSetResponder={() => true} />
);

const { spot } = StyleSheet.create({
  spot: { position: 'absolute', width: 2 * maxTapDistance, height: 2 * maxTapDistance },
});
