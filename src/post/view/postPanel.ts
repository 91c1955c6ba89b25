import type { ReactNode } from 'react';
import type { SectionList } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** Passed by the sheet on phones. The side panel on tablets passes none of these. */
type PostPanelOptions = {
  /** How far the sheet is expanded, from 0 (collapsed) to 1 (full height). */
  expansionAnim: SharedValue<number>;
  /** How much of the sheet is covered by the comment field and the keyboard. */
  footerHeight: SharedValue<number>;
  /** A list that scrolls together with the sheet. */
  SectionListComponent: typeof SectionList;
};

export type RenderPostPanel = (options?: PostPanelOptions) => ReactNode;

/** The height of the bar above the post, without the safe area above it. */
export const HEADER_HEIGHT = 50;
