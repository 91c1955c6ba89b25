import type { RefObject } from 'react';
import { MentionBar } from '@/surface/mentions/MentionBar';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';
import type { useMention } from '../alerts/useMention';
import type { PostContentEditorHandle } from '../content/PostContentEditor';

type PostMentionBarProps = {
  mention: ReturnType<typeof useMention>;
  editor: RefObject<PostContentEditorHandle | null>;
};

/** Suggests users for the mention being typed. If the picked user can't see the board, offers to invite them. */
export function PostMentionBar({ mention, editor }: PostMentionBarProps) {
  function pick(suggestion: MentionSuggestion) {
    const { id, displayName, hasAccess } = suggestion.attributes;
    editor.current?.pickMentionSuggestion(suggestion);
    if (!hasAccess) mention.showAccessNotification(displayName, id);
  }
  return (
    <MentionBar
      isLoading={mention.isFetchingMentionSuggestions}
      items={mention.mentionSuggestions}
      contentContainerClassName="px-4"
      onPressItem={pick}
    />
  );
}
