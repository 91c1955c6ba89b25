import type { ReactNode, Ref } from 'react';
import type { PostModalShellHandle } from './shellHandle';

export type PostModalMobileProps = {
  ref?: Ref<PostModalShellHandle>;
  renderPanels: () => ReactNode;
};

/** The composer as a sheet over a phone's whole window. */
export function PostModalMobile({ renderPanels }: PostModalMobileProps) {
  return renderPanels();
}
