import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { copyText } from '@/panels/copyText';
import { showSystemAlert } from '@/platform/systemAlert';
import { removeCommentDraft } from '@/surface/responses/commentDrafts';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';

/**
 * When another user deletes the expanded post, shows the current user's unsent comment in an alert so that they can
 * copy it.
 */
export function useUnsentCommentAlert(expandedPostId?: number) {
  const { __ } = useTranslation();
  const { wishes, areWishesCurrent } = useSurfaceContext();
  const [lastPostId, setLastPostId] = useState<number>();
  // Ignore posts that the app hasn't loaded. Otherwise, closing such a post would look like a deletion.
  const isKnown = expandedPostId !== undefined && wishes.has(expandedPostId);
  if (isKnown && expandedPostId !== lastPostId) setLastPostId(expandedPostId);

  const isDeleted =
    expandedPostId === undefined &&
    lastPostId !== undefined &&
    areWishesCurrent &&
    !wishes.has(lastPostId);
  const showUnsentComment = useEffectEvent(() => {
    const comment = removeCommentDraft(lastPostId!);
    if (comment === '') return;
    // Use a system alert, because a tap outside it doesn't close it. The user may still be typing when it appears, and
    // the comment is stored nowhere else.
    showSystemAlert(__('This post has been deleted.'), comment, [
      { text: __('Ok') },
      {
        text: __('Copy'),
        onPress: () => void copyText(comment, __('Copied to clipboard!')),
      },
    ]);
  });
  useEffect(() => {
    if (isDeleted) showUnsentComment();
  }, [isDeleted]);
}
