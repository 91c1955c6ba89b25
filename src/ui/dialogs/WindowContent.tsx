import { createContext, type Key, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RaisedColorsProvider } from '../theme/TailwindContainer';
import { DoubleTapGuard, TouchBlocker, useDoubleTapGuard } from './doubleTapGuard';

/**
 * Whether the surrounding window is closing. Buttons in a closing window ignore all presses, even from the keyboard.
 */
export const WindowClosingContext = createContext(false);

type WindowContentProps = {
  isClosing: boolean;
  /** Change this whenever the content changes so that the second tap of a double tap can't press a new button. */
  contentKey?: Key | null;
  children?: ReactNode;
};

/** A window's content. Ignores presses while closing, and the second tap of a double tap that opened the window. */
export const WindowContent = ({ isClosing, contentKey, children }: WindowContentProps) => (
  <WindowClosingContext value={isClosing}>
    <RaisedColorsProvider>{children}</RaisedColorsProvider>
    {isClosing ? (
      <TouchBlocker style={StyleSheet.absoluteFill} />
    ) : (
      <DoubleTapGuard contentKey={contentKey} />
    )}
  </WindowClosingContext>
);

/** Like `WindowContent`, but for a dialog or panel that opens inside a screen instead of in a separate window. */
export function LayerContent(props: WindowContentProps) {
  useDoubleTapGuard();
  return <WindowContent {...props} />;
}
