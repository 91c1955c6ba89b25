import { createContext, type Key, type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lastTouch } from '@/platform/lastTouch';
import { RaisedSurface } from '../theme/TailwindContainer';

/** Whether the window around a view is on its way out: then nothing in it acts any more, by key either. */
export const WindowClosingContext = createContext(false);

/** So soon after something has come under the finger, a tap there is the second of two and means what lay there before. */
const arrival = 300;
/** How far apart the two may lie, in points. */
const reach = 40;

type WindowContentProps = {
  isClosing: boolean;
  /** Another value stands for another content, which arrives anew. */
  opening?: Key | null;
  children?: ReactNode;
};

/** What a window holds: it answers as soon as it can be seen, and no more once it is on its way out. */
export const WindowContent = ({ isClosing, opening, children }: WindowContentProps) => (
  <WindowClosingContext value={isClosing}>
    <RaisedSurface>{children}</RaisedSurface>
    {isClosing ? <Shield style={StyleSheet.absoluteFill} /> : <ArrivalShield key={opening} />}
  </WindowClosingContext>
);

/** Lies under the finger that has just opened something, and takes its second tap. */
export function ArrivalShield() {
  const [touch] = useState(lastTouch);
  const [isNeeded, setIsNeeded] = useState(touch !== undefined);

  useEffect(() => {
    const timer = setTimeout(() => setIsNeeded(false), arrival);
    return () => clearTimeout(timer);
  }, []);

  if (!touch || !isNeeded) return null;
  return <Shield style={[spot, { left: touch.x - reach, top: touch.y - reach }]} />;
}

const Shield = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View style={[{ zIndex: 2 }, style]} onStartShouldSetResponder={() => true} />
);

const { spot } = StyleSheet.create({
  spot: { position: 'absolute', width: 2 * reach, height: 2 * reach },
});
