import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppText } from '@/ui/text/AppText';
import type { CurrentPost, PostComment } from '../presenter/expandedPost';

/**
 * The post, with the comment that somebody is changing. When others delete that one, it stays in its place until its
 * writer has done with it: what was typed would go with it.
 */
export function usePostWithEditedComment(post: CurrentPost | null, editedId?: number) {
  const [seen, setSeen] = useState<CurrentPost | null>(null);
  const isEdited = ({ id }: PostComment) => id === editedId;

  if (!post || post.comments.some(isEdited)) {
    if (seen !== post) setSeen(post);
    return post;
  }
  const place = seen?.id === post.id ? seen.comments.findIndex(isEdited) : -1;
  if (place < 0) return post;
  const deleted = { ...seen!.comments[place]!, isDeleted: true };
  const comments = [...post.comments.slice(0, place), deleted, ...post.comments.slice(place)];
  return { ...post, comments };
}

/** Beside the field of whoever changes a comment. */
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
