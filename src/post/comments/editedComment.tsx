import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppText } from '@/ui/text/AppText';
import type { CurrentPost, PostComment } from '../presenter/expandedPost';

/**
 * If another user deletes the comment that is being edited, keeps it in the list. Otherwise, the typed text would be
 * lost.
 */
export function usePostWithEditedComment(post: CurrentPost | null, editedId?: number) {
  const [lastPost, setLastPost] = useState<CurrentPost | null>(null);
  const isEdited = ({ id }: PostComment) => id === editedId;

  if (!post || post.comments.some(isEdited)) {
    if (lastPost !== post) setLastPost(post);
    return post;
  }
  const index = lastPost?.id === post.id ? lastPost.comments.findIndex(isEdited) : -1;
  if (index < 0) return post;
  const deleted = { ...lastPost!.comments[index]!, isDeleted: true };
  const comments = [...post.comments.slice(0, index), deleted, ...post.comments.slice(index)];
  return { ...post, comments };
}

export function DeletedCommentNotice({ comment }: { comment: PostComment }) {
  const { __ } = useTranslation();
  return (
    comment.isDeleted && (
      <AppText variant="body-sm" accessibilityLiveRegion="polite" className="text-danger-100">
        {__('Sorry, missing comment to edit.')}
      </AppText>
    )
  );
}
