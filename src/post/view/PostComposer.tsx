import { type ComponentProps, useRef } from 'react';
import { MentionBar } from '@/surface/mentions/MentionBar';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';
import {
  ExpandedPostCommentInput,
  type ExpandedPostCommentInputHandle,
} from '../comments/ExpandedPostCommentInput';

type PostComposerProps = ComponentProps<typeof ExpandedPostCommentInput> & {
  hasMentionBar: boolean;
  mentionSuggestions?: MentionSuggestion[];
  isFetchingMentionSuggestions: boolean;
};

/** Where a new comment is written, below the people whom it may name. */
export function PostComposer({
  hasMentionBar,
  mentionSuggestions,
  isFetchingMentionSuggestions,
  ...props
}: PostComposerProps) {
  const input = useRef<ExpandedPostCommentInputHandle>(null);
  return (
    <>
      {hasMentionBar && (
        <MentionBar
          isLoading={isFetchingMentionSuggestions}
          items={mentionSuggestions}
          contentContainerClassName="px-4"
          onPressItem={(suggestion) => input.current?.onPressSuggestion(suggestion)}
        />
      )}
      <ExpandedPostCommentInput {...props} ref={input} />
    </>
  );
}
