import type { ReactNode } from 'react';
import type { SectionList } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** The options that the sheet on phones passes to a post's panel. On tablets, there are none. */
type PostPanelOptions = {
  /** How far the sheet is expanded, from 0 (collapsed) to 1 (full height). */
  expansionAnim: SharedValue<number>;
  /** How much of the sheet the composer covers. */
  footerHeight: SharedValue<number>;
  /** A list that scrolls together with the sheet. */
  SectionListComponent: typeof SectionList;
};

export type RenderPostPanel = (options?: PostPanelOptions) => ReactNode;

/** The height of the bar above the post, without the safe area above it. */
export const HEADER_HEIGHT = 50;
