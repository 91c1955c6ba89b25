import { useState } from 'react';
import { type PressableProps, StyleSheet, type ViewStyle } from 'react-native';
import { isFocusShown } from '@/platform/focus';
import { getColor } from './theme/palette';

type FocusHandlers = Pick<PressableProps, 'onFocus' | 'onBlur'>;

const ring = {
  borderRadius: 6, // unless the control has corners of its own
  outlineOffset: 2,
  outlineStyle: 'solid',
  outlineWidth: 2,
} as const;

/** Follows the corners of the control that a keyboard has reached. */
export const focusRings = StyleSheet.create({
  light: { ...ring, outlineColor: getColor('selection-light') },
  dark: { ...ring, outlineColor: getColor('selection-dark') },
});

/** For a row as wide as the screen, where a ring around it would be cut off. */
export const innerFocusRing: ViewStyle = { outlineOffset: -2 };

/** Whether a control has to show that it has the focus, and the handlers that tell. */
export function useFocusRing({ onFocus, onBlur }: FocusHandlers) {
  const [isShown, setIsShown] = useState(false);
  const handlers: FocusHandlers = {
    onFocus(event) {
      setIsShown(isFocusShown(event));
      onFocus?.(event);
    },
    onBlur(event) {
      setIsShown(false);
      onBlur?.(event);
    },
  };
  return [isShown, handlers] as const;
}
