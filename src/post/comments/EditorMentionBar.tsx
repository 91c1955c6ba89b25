import type { ComponentProps } from 'react';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { MentionBar } from '@/surface/mentions/MentionBar';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';

/** Finds users to mention by the part of the name that the writer has typed. */
export type MentionSource = {
  onSendMentionQuery: (query?: string) => void;
  isFetchingMentionSuggestions: boolean;
  mentionSuggestions?: MentionSuggestion[];
};

type EditorMentionBarProps = Omit<MentionSource, 'onSendMentionQuery'> &
  Omit<ComponentProps<typeof MentionBar>, 'isLoading' | 'items'>;

/** Suggests users to mention while the writer types a comment. Hidden if there are no suggestions. */
export function EditorMentionBar({
  isFetchingMentionSuggestions,
  mentionSuggestions,
  ...props
}: EditorMentionBarProps) {
  const canMention = useHasCapability('mention-expanded-post');
  if (!canMention || (!isFetchingMentionSuggestions && !mentionSuggestions)) return null;
  return (
    <MentionBar {...props} isLoading={isFetchingMentionSuggestions} items={mentionSuggestions} />
  );
}
