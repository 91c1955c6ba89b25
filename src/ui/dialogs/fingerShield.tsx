import { type Key, useEffect, useLayoutEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lastTouch } from '@/platform/lastTouch';
import { createHostedValue } from '../createHostedValue';

/** So soon after something has come or gone under the finger, a tap there is the second of two and means what lay there before. */
const grace = 300;
/** How far apart the two may lie, in points. */
const reach = 40;

/** How many windows and layers have gone so far. */
const departures = createHostedValue(0);

/** For what covers something: the second tap of the finger that closed it comes when it has gone, faded or not. */
export function useShieldOnLeaving(isThere = true) {
  useLayoutEffect(() => {
    if (isThere) return () => departures.set(departures.get() + 1);
  }, [isThere]);
}

/**
 * Lies over all that can be in front, under the finger that has just opened or closed something, and takes its second
 * tap. Another `opening` stands for something else that has come.
 */
export const FingerShield = ({ opening }: { opening?: Key | null }) => (
  <PassingShield key={`${opening} ${departures.useValue()}`} />
);

function PassingShield() {
  const [touch] = useState(lastTouch);
  const [isNeeded, setIsNeeded] = useState(touch !== undefined);

  useEffect(() => {
    const timer = setTimeout(() => setIsNeeded(false), grace);
    return () => clearTimeout(timer);
  }, []);

  if (!touch || !isNeeded) return null;
  return <Shield style={[spot, { left: touch.x - reach, top: touch.y - reach }]} />;
}

export const Shield = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View style={[{ zIndex: 2 }, style]} onStartShouldSetResponder={() => true} />
);

const { spot } = StyleSheet.create({
  spot: { position: 'absolute', width: 2 * reach, height: 2 * reach },
});
