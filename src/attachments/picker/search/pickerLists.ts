import type { ComponentType, ReactNode } from 'react';
import type { FlatListProps, ScrollViewProps } from 'react-native';

/** The picker's scrolling components. In a bottom sheet, use the ones from the bottom sheet library. */
export type ListComponents = {
  List: ComponentType<FlatListProps<any>>;
  Scroller: ComponentType<ScrollViewProps & { children: ReactNode }>;
};

/** Without `keyboardShouldPersistTaps`, the first tap on an item would only close the keyboard. */
export const keyboardScrollProps = {
  keyboardDismissMode: 'on-drag',
  keyboardShouldPersistTaps: 'handled',
} as const;
