import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { useMentionSuggestions } from '@/surface/responses/useMentionSuggestions';
import { useSurfaceOperations } from '@/surface/settings/useSurfaceOperations';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import type { NotificationModule } from '@/ui/notifications/createNotificationModule';
import type { MentionPayload } from '../body/editorPage';

// If the user's name is long, truncate the start of the text so that the message after the name stays visible.
const textProps = { numberOfLines: 2, ellipsizeMode: 'head' } as const;

/**
 * Returns suggestions for the mention being typed, and a function that offers to invite a user who can't see the board.
 */
export function useMention(toasts: NotificationModule) {
  const { __ } = useTranslation();
  const wallId = useSurfaceContext().state.wall?.id;
  const { inviteToWall } = useSurfaceOperations();
  const [payload, setPayload] = useState<MentionPayload | null>(null);
  const { mentionSuggestions, isFetchingMentionSuggestions } = useMentionSuggestions({
    wallId,
    query: payload ? (payload.query ?? '') : undefined,
  });

  function showAccessNotification(userName: string, userId: number) {
    if (!wallId) return;
    const names = { user_name: userName };
    const confirmInvitation = () =>
      toasts.show({
        text: __('%{user_name} invited as writer', names),
        icon: 'checkmark',
        textProps,
      });
    const invite = () => {
      toasts.clear();
      inviteToWall({ userId, wallId, right: 'write' }, { onSuccess: confirmInvitation });
    };
    toasts.show({
      type: 'error',
      text: __('%{user_name} doesn’t have access to this corkel', names),
      textProps,
      button: { title: __('Invite'), onPress: invite },
    });
  }

  return {
    showAccessNotification,
    isShowingMentionBar: isFetchingMentionSuggestions || mentionSuggestions !== undefined,
    onReceiveMentionPayload: setPayload,
    mentionSuggestions,
    isFetchingMentionSuggestions,
  };
}
