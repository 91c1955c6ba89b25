/*
 * Shows the state of a server's connection as a colored dot inside a ring, with a title and a line
 * of detail. `status.kind` selects the title and color, `usePulse` scales the ring, and
 * `useCurrentTime` supplies the time from which `getPingDetail` counts the seconds since the last
 * ping. The clock and the pulse run only while the screen has focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';
import { getPingDetail, type PingStatus } from './pingStatus';

/**
 * The keys must cover each `kind` of `PingStatus`, as `ServerStatus` destructures the entry
 * without a fallback.
 */
const statuses = {
  stable: { title: 'Server connection stable', color: getColor('park-500') },
  pinging: { title: 'Pinging server…', color: getColor('tangerine-500') },
  unreachable: { title: 'Server is unreachable', color: getColor('corkel-pink-500') },
};

type Props = { status: PingStatus; rootHostName: string };

export function ServerStatus({ status, rootHostName }: Props) {
  const { title, color } = statuses[status.kind];
  // The ring pulses for both `pinging` and `stable`, so the animation carries on without a restart
  // when the first ping succeeds.
  const scale = usePulse(status.kind !== 'unreachable');
  const now = useCurrentTime(status);

  return (
    <View className="flex-row-natural items-center">
      <View className="me-4 h-5 w-5 items-center justify-center">
        <Animated.View
          style={{
            position: 'absolute',
            width: 16,
            height: 16,
            borderRadius: 8,
            borderWidth: 1,
            borderColor: color,
            transform: [{ scale }],
          }}
        />
        <View className="h-2.5 w-2.5 rounded-full" style={{ backgroundColor: color }} />
      </View>
      <View className="flex-1">
        <AppText variant="body-bold">{title}</AppText>
        <AppText variant="body-sm" className="text-dark-text-300 dark:text-light-text-300">
          {getPingDetail(status, rootHostName, now)}
        </AppText>
      </View>
    </View>
  );
}

/** Returns the current time. Updates every second while the screen has focus and the server responds. */
function useCurrentTime(status: PingStatus): number {
  const [now, setNow] = useState(Date.now);
  const startClock = useCallback(() => {
    if (status.kind !== 'stable') return;
    const updateTime = () => setNow(Date.now());
    // The first tick of the interval comes only after a second, and `now` may be old if the screen
    // has been out of focus, so the time is also updated at once.
    updateTime();
    const timer = setInterval(updateTime, 1000);
    // Runs when the screen loses focus and before the clock restarts for a new `status`, so timers
    // don't pile up.
    return () => clearInterval(timer);
  }, [status]);
  useFocusEffect(startClock);
  return now;
}

/**
 * Grows the ring to 1.25 times its size and back, one second each way. It rests at 1 when
 * `isPulsing` is false or the user prefers reduced motion.
 */
function usePulse(isPulsing: boolean): Animated.Value {
  const isMotionReduced = useIsMotionReduced();
  const [scale] = useState(() => new Animated.Value(1));

  const pulse = useCallback(() => {
    if (!isPulsing || isMotionReduced) return;
    const scaleTo = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: 1000, useNativeDriver });
    const loop = Animated.loop(Animated.sequence([scaleTo(1.25), scaleTo(1)]));
    loop.start();
    return () => {
      loop.stop();
      // `stop` leaves the ring at whatever scale it had reached, so it is put back to its normal
      // size.
      scale.setValue(1);
    };
  }, [isPulsing, isMotionReduced, scale]);
  useFocusEffect(pulse);

  return scale;
}
