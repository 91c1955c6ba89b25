import type { ReactNode, Ref } from 'react';
import type { PostModalShellHandle } from './shellHandle';

export type PostModalTabletProps = {
  ref?: Ref<PostModalShellHandle>;
  renderPanels: () => ReactNode;
  /** The room that posts in waiting take of the board's page, in points. */
  setBottomPadding: (padding: number) => void;
  /** What the board's own bars cover. */
  contentInsets?: { left?: number; right?: number; top?: number; bottom?: number };
};

/** The composer as a card over the board, with the posts in waiting at the board's edge. */
export function PostModalTablet({ renderPanels }: PostModalTabletProps) {
  return renderPanels();
}
