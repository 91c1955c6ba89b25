import type { ReactNode } from 'react';

/** The list of the board's drafts, which the board hands in. */
export type PostDraftsSheet = {
  visible: boolean;
  onRequestClose: () => void;
  onOpenDraft: (draft: { id: number }) => void;
};

export type PostModalPanelsProps = {
  onResumeEditingPost: (cid: string) => void;
  renderPostDrafts?: (sheet: PostDraftsSheet) => ReactNode;
};

/** What opens over the composer to add something to a post. */
export function PostModalPanels(_props: PostModalPanelsProps) {
  return null;
}
