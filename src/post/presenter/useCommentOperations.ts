import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { deleteWishComment, updateWishComment } from '@/api/posts/comments';
import { useChange } from '@/api/replies/useChange';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { AddWishCommentPayload, AddWishCommentPayloadV5 } from '@/surface/responses/comments';
import { useWishComment } from '@/surface/responses/useWishComment';
import { parseMentionValue } from '@/ui/mentions/mentionValue';
import type { PostComment, ReplyCallbacks } from './expandedPost';

export type NewComment = AddWishCommentPayload | AddWishCommentPayloadV5;

/** Adds, changes and deletes comments. They show once the board's page tells of them. */
export function useCommentOperations() {
  const client = useApiClient();
  const comments = useWishComment();
  const isRichText = useHasCapability('mention-expanded-post');
  const { mutate } = useChange({ change: (send: () => Promise<unknown>) => send() });

  const ask = (send: () => Promise<unknown>, { onSuccess, onFailure }: ReplyCallbacks = {}) =>
    mutate(send, { onSuccess: () => onSuccess?.(), onError: onFailure });

  return {
    addComment: (comment: NewComment, callbacks?: ReplyCallbacks) =>
      ask(
        () =>
          'htmlBody' in comment
            ? comments.addWishComment(comment)
            : comments.addWishCommentV5(comment),
        callbacks,
      ),

    onUpdateCommentBody: (commentId: number, htmlBody: string, callbacks?: ReplyCallbacks) =>
      ask(
        () =>
          isRichText
            ? comments.updateWishComment({ commentId, htmlBody })
            : client.request(updateWishComment, {
                commentId,
                body: parseMentionValue(htmlBody).plainText,
              }),
        callbacks,
      ),

    onDeleteComment: ({ id: commentId }: Pick<PostComment, 'id'>, callbacks?: ReplyCallbacks) =>
      ask(() => client.request(deleteWishComment, { commentId }), callbacks),
  };
}
