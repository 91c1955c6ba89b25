import type { ComponentType, ReactNode } from 'react';
import type { FlatListProps, ScrollViewProps } from 'react-native';

/** A sheet that is dragged brings lists of its own. */
export type ListComponents = {
  List: ComponentType<FlatListProps<any>>;
  Scroller: ComponentType<ScrollViewProps & { children: ReactNode }>;
};

/** Whoever scrolls wants to read, and whoever presses something means it. */
export const besideKeyboard = {
  keyboardDismissMode: 'on-drag',
  keyboardShouldPersistTaps: 'handled',
} as const;
