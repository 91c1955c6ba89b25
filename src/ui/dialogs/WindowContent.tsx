import { createContext, type Key, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RaisedSurface } from '../theme/TailwindContainer';
import { FingerShield, Shield, useShieldOnLeaving } from './fingerShield';

/** Whether the window around a view is on its way out: then nothing in it acts any more, by key either. */
export const WindowClosingContext = createContext(false);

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
    {isClosing ? <Shield style={StyleSheet.absoluteFill} /> : <FingerShield opening={opening} />}
  </WindowClosingContext>
);

/** The same where no window holds it, but a layer of the screen. */
export function LayerContent(props: WindowContentProps) {
  useShieldOnLeaving();
  return <WindowContent {...props} />;
}
