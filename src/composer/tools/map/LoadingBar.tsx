import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { UIColor } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';

/** A strip that sweeps from side to side while something loads. */
export function LoadingBar({ searching }: { searching: boolean }) {
  const { width } = useWindowDimensions();
  const [opacity] = useState(() => new Animated.Value(0));
  /** From 0, out of sight before the start, to 1, out of sight behind the end. */
  const [position] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver }).start();
  }, [opacity]);

  useEffect(() => {
    if (!searching) return;
    let isWanted = true;
    function sweep() {
      position.setValue(0);
      Animated.timing(position, {
        toValue: 1,
        duration: 1100,
        easing: Easing.linear,
        useNativeDriver,
      }).start(({ finished }) => finished && isWanted && sweep());
    }
    sweep();
    // The pass under way runs to its end.
    return () => {
      isWanted = false;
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
