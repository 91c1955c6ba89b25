import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTranslation } from '@/i18n/IntlProvider';
import { useNativeDriver } from '@/platform/nativeDriver';
import { ImIcon } from '../icons/ImIcon';
import { UIColor } from '../legacy/styles';
import { useIsMotionReduced } from '../motion/useAnimationDuration';
import { Text } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';

/** A banner at the top of the app, shown while the service doesn't respond normally. */
export function OfflineBannerComponent() {
  const serverStatus = useSelector((state: RootState) => state.app.serverStatus);
  return serverStatus === 200 ? null : <OfflineBanner key={serverStatus} />;
}

function OfflineBanner() {
  const { __ } = useTranslation();
  const { top } = useSafeAreaInsets();
  const tailwind = useTailwind();
  const opacity = usePulse();

  return (
    <Animated.View
      pointerEvents="none"
      accessibilityLiveRegion="polite"
      style={[
        tailwind('absolute top-0 inset-x-0 pb-4 flex-row-natural items-center justify-center'),
        { zIndex: 100000, paddingTop: Math.max(top, 8), backgroundColor: UIColor.red, opacity },
      ]}
    >
      <ImIcon name="offline" size={14} color="white" className="me-2" />
      <Text className="me-2 text-xs text-white" style={{ fontFamily: 'Inter' }}>
        {__('Re-connecting to server ...')}
      </Text>
    </Animated.View>
  );
}

function usePulse() {
  const isMotionReduced = useIsMotionReduced();
  // Start at 0 here instead of with `setValue`, because `Animated.loop` resets the value to the initial one.
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isMotionReduced) return opacity.setValue(1);
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 1000, useNativeDriver });
    const pulse = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]));
    pulse.start(() => console.info('[OfflineBanner] animation stop loop called!'));
    return () => pulse.stop();
  }, [isMotionReduced, opacity]);

  return opacity;
}
