import type { ReactNode } from 'react';
import type { SectionList } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** What a post's panel has to know of the sheet that holds it on a phone. */
type PostPanelOptions = {
  /** From 0 to 1, while the sheet grows from its lower to its higher resting place. */
  expansionAnim: SharedValue<number>;
  /** What the composer covers of it. */
  footerHeight: SharedValue<number>;
  /** Scrolls together with the sheet. */
  SectionListComponent: typeof SectionList;
};

export type RenderPostPanel = (options?: PostPanelOptions) => ReactNode;

/** The bar above the post, below the top safe-area inset. */
export const HEADER_HEIGHT = 50;
