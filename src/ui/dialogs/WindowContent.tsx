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
export function WindowContent({ isClosing, opening, children }: WindowContentProps) {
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
  return (
    <WindowClosingContext value={isClosing}>
      <RaisedSurface>{children}</RaisedSurface>
      {!takesPresses && <View style={shield} onStartShouldSetResponder={() => true} />}
    </WindowClosingContext>
  );
}

const { shield } = StyleSheet.create({ shield: { position: 'absolute', inset: 0, zIndex: 2 } });
