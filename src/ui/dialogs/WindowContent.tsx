import { createContext, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RaisedSurface } from '../theme/TailwindContainer';

/** Whether the window around a view is on its way out: then nothing in it acts any more, by key either. */
export const WindowClosingContext = createContext(false);

/** As long as a window takes to arrive: the second tap of two still means what lay there before. */
const arrival = 300;

type WindowContentProps = {
  isClosing: boolean;
  /** Another value stands for another content, which arrives anew. */
  opening?: unknown;
  children?: ReactNode;
};

/** What a window holds. Fingers reach it only while it is fully there. */
export const WindowContent = ({ isClosing, opening, children }: WindowContentProps) => (
  <WindowClosingContext value={isClosing}>
    <RaisedSurface>{children}</RaisedSurface>
    <ArrivalShield isClosing={isClosing} opening={opening} />
  </WindowClosingContext>
);

/** Lies over what is on its way in or out, and takes the presses. */
export function ArrivalShield({
  isClosing = false,
  opening,
}: Partial<Omit<WindowContentProps, 'children'>>) {
  const [arrived, setArrived] = useState<{ opening: unknown }>();

  useEffect(() => {
    if (isClosing) return;
    const timer = setTimeout(() => setArrived({ opening }), arrival);
    return () => {
      clearTimeout(timer);
      setArrived(undefined);
    };
  }, [isClosing, opening]);

  const takesPresses = !isClosing && arrived !== undefined && arrived.opening === opening;
  return !takesPresses && <View style={shield} onStartShouldSetResponder={() => true} />;
}

const { shield } = StyleSheet.create({ shield: { position: 'absolute', inset: 0, zIndex: 2 } });
