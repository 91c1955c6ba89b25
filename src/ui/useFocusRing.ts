import { useState } from 'react';
import { type PressableProps, StyleSheet, type ViewStyle } from 'react-native';
import { isFocusShown } from '@/platform/focus';
import { getColor } from './theme/palette';

type FocusHandlers = Pick<PressableProps, 'onFocus' | 'onBlur'>;

const ring = {
  borderRadius: 6, // unless the control sets its own
  outlineOffset: 2,
  outlineStyle: 'solid',
  outlineWidth: 2,
} as const;

/** The ring around a control that has the keyboard focus. It follows the corners of the control. */
export const focusRings = StyleSheet.create({
  light: { ...ring, outlineColor: getColor('selection-light') },
  dark: { ...ring, outlineColor: getColor('selection-dark') },
});

/** For rows as wide as the screen: moves the focus ring inside the row, where it isn't cut off. */
export const innerFocusRing: ViewStyle = { outlineOffset: -2 };

/** Returns whether an element should show the focus ring. Pass the returned handlers to the element. */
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
