import type { ComponentType, ReactNode } from 'react';
import type { FlatListProps, ScrollViewProps } from 'react-native';

/** The picker's scrolling components. Inside a bottom sheet, they must be those of the bottom sheet library. */
export type ListComponents = {
  List: ComponentType<FlatListProps<any>>;
  Scroller: ComponentType<ScrollViewProps & { children: ReactNode }>;
};

/** Dragging hides the keyboard. A tap on an item works immediately, instead of only hiding the keyboard. */
export const keyboardScrollProps = {
  keyboardDismissMode: 'on-drag',
  keyboardShouldPersistTaps: 'handled',
} as const;
