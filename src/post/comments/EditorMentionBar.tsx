import type { ComponentProps } from 'react';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { MentionBar } from '@/surface/mentions/MentionBar';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';

/** Props for suggesting users to mention while the user types a name. */
export type MentionSuggestionProps = {
  onSendMentionQuery: (query?: string) => void;
  isFetchingMentionSuggestions: boolean;
  mentionSuggestions?: MentionSuggestion[];
};

type EditorMentionBarProps = Omit<MentionSuggestionProps, 'onSendMentionQuery'> &
  Omit<ComponentProps<typeof MentionBar>, 'isLoading' | 'items'>;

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
