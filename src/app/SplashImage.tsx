import { useEffect, useState, type ComponentProps } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import splash from '../../assets/splash.png';

type Props = { isVisible: boolean } & Omit<ComponentProps<typeof Animated.Image>, 'source'>;

/** Covers the app until it is ready, then fades away for good. */
export function SplashImage({ isVisible, style, ...props }: Props) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [isGone, setIsGone] = useState(false);

  useEffect(() => {
    if (isVisible) return;
    Animated.timing(opacity, { toValue: 0, duration: 500, useNativeDriver }).start(
      ({ finished }) => finished && setIsGone(true),
    );
  }, [isVisible, opacity]);

  if (isGone) return null;
  return (
    // While it fades, the screen beneath can already be used.
    <View style={StyleSheet.absoluteFill} pointerEvents={isVisible ? 'auto' : 'none'}>
      <Animated.Image
        source={splash}
        resizeMode="cover"
        {...props}
        style={[StyleSheet.absoluteFill, { opacity, width: '100%', height: '100%' }, style]}
      />
    </View>
  );
}
