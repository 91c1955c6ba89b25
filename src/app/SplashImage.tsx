import { useEffect, useState, type ComponentProps } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { getColor } from '@/ui/theme/palette';
import splash from '../../assets/splash.png';

type Props = { isVisible: boolean } & ComponentProps<typeof Animated.View>;

/** Covers the app until it is ready, then fades out. Looks the same as the system's launch screen. */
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
    // While the image fades out, the screen below already accepts touches.
    <View style={StyleSheet.absoluteFill} pointerEvents={isVisible ? 'auto' : 'none'}>
      <Animated.View {...props} style={[styles.background, { opacity }, style]}>
        <Image source={splash} aria-hidden />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColor('corkel-pink'),
  },
});
