import { useEffect, useRef, useState } from 'react';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import type { MentionValue } from '@/ui/mentions/mentionValue';
import type { ReplyCallbacks } from '../presenter/expandedPost';
import { ExpandedPostAlert } from '../view/ExpandedPostAlert';

type Draft = { currentPostId?: number; comment: MentionValue };

const isSameDraft = (one: Draft | undefined, other: Draft) =>
  one?.currentPostId === other.currentPostId && one?.comment === other.comment;

/**
 * Sends what the field holds. Whoever turns to another post meanwhile can write there at once, and keeps that text when
 * the answer comes.
 */
export function useSending({
  currentPostId,
  comment,
  setComment,
}: Draft & { setComment: (comment: MentionValue) => void }) {
  const showGenericErrorAlert = useShowGenericErrorAlert(ExpandedPostAlert);
  const draft = { currentPostId, comment };
  const [sentDraft, setSentDraft] = useState<Draft>();
  const latestDraft = useRef<Draft>(draft);
  useEffect(() => {
    latestDraft.current = { currentPostId, comment };
  }, [currentPostId, comment]);

  function send(submit: (postId: number, callbacks: ReplyCallbacks) => void) {
    if (comment === '' || currentPostId === undefined) return;
    const end = () => setSentDraft((latest) => (latest === draft ? undefined : latest));
    setSentDraft(draft);
    submit(currentPostId, {
      onSuccess() {
        end();
        if (isSameDraft(draft, latestDraft.current)) setComment('');
      },
      onFailure(failure) {
        end();
        showGenericErrorAlert(undefined, failure);
      },
    });
  }
  return { isSending: isSameDraft(sentDraft, draft), send };
}
