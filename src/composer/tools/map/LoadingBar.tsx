import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { UIColor } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';

export function LoadingBar({ searching }: { searching: boolean }) {
  const { width } = useWindowDimensions();
  const [opacity] = useState(() => new Animated.Value(0));
  /**
   * At 0, the strip is just outside the screen's start edge. At 1, it is far beyond the end edge, so there is a pause
   * before it appears again.
   */
  const [position] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver }).start();
  }, [opacity]);

  useEffect(() => {
    if (!searching) return;
    let isActive = true;
    function sweep() {
      position.setValue(0);
      Animated.timing(position, {
        toValue: 1,
        duration: 1100,
        easing: Easing.linear,
        useNativeDriver,
      }).start(({ finished }) => finished && isActive && sweep());
    }
    sweep();
    // When loading ends, let the strip finish crossing the screen.
    return () => {
      isActive = false;
    };
  }, [searching, position]);

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [-width, 2 * width] });
  return (
    <View className="h-1 overflow-hidden flip-natural">
      <Animated.View style={[styles.strip, { width, opacity, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 4, backgroundColor: UIColor.yellow },
});
