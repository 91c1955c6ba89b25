import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { copyText } from '@/panels/copyText';
import { removeCommentDraft } from '@/surface/responses/commentDrafts';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';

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
    AlertModule.showAlert({
      title: __('This post has been deleted.'),
      message: comment,
      buttons: [
        { title: __('Ok') },
        {
          title: __('Copy'),
          style: 'primary',
          onPress: () => void copyText(comment, __('Copied to clipboard!')),
        },
      ],
    });
  });
  useEffect(() => {
    if (isDeleted) showUnsentComment();
  }, [isDeleted]);
}
