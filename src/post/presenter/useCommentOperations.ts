/*
 * Gathers the add, edit and delete actions for comments into one object and picks a mutation for
 * each call. A new comment is routed by its shape, an edit by the user's capability, and a delete
 * has a single route. Whichever route is taken, the caller's callbacks pass through
 * toMutationCallbacks first, so callers don't need to know which mutation ran.
 */
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { deleteWishComment, updateWishComment as updateWishCommentV5 } from '@/api/posts/comments';
import { useChange } from '@/api/replies/useChange';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type {
  AddWishCommentPayload,
  AddWishCommentPayloadV5,
} from '@/surface/responses/commentRequests';
import { useWishComment } from '@/surface/responses/useWishComment';
import { parseMentionValue } from '@/ui/mentions/mentionValue';
import type { PostComment, RequestCallbacks } from './expandedPost';

/**
 * The two shapes are told apart at run time by the key `htmlBody`, so the second one must not gain
 * a key of that name.
 */
export type NewComment = AddWishCommentPayload | AddWishCommentPayloadV5;

/**
 * Provides functions that add, edit and delete comments. Changes appear only when the board's web page reports them.
 */
export function useCommentOperations() {
  const client = useApiClient();
  const { addWishComment, addWishCommentV5, updateWishComment } = useWishComment();
  // Decides how an edit is sent: as HTML, or as plain text without markup.
  const isRichText = useHasCapability('mention-expanded-post');
  const { mutate: updatePlainComment } = useChange({
    change: (comment: { commentId: number; body: string }) =>
      client.request(updateWishCommentV5, comment),
  });
  const { mutate: deleteComment } = useChange({
    change: (comment: { commentId: number }) => client.request(deleteWishComment, comment),
  });

  return {
    addComment(comment: NewComment, callbacks?: RequestCallbacks) {
      if ('htmlBody' in comment) addWishComment(comment, toMutationCallbacks(callbacks));
      else addWishCommentV5(comment, toMutationCallbacks(callbacks));
    },

    onUpdateCommentBody(commentId: number, htmlBody: string, callbacks?: RequestCallbacks) {
      // Run the callbacks even if the user has left the board, so that the caller can delete its copy of the text.
      const mutationCallbacks = { ...toMutationCallbacks(callbacks), runAfterUnmount: true };
      if (isRichText) return updateWishComment({ commentId, htmlBody }, mutationCallbacks);
      // This route takes a plain body, so the editor's value is reduced to its text first. Sending
      // `htmlBody` as it is would put markup in the comment.
      const body = parseMentionValue(htmlBody).plainText;
      updatePlainComment({ commentId, body }, mutationCallbacks);
    },

    onDeleteComment: ({ id: commentId }: Pick<PostComment, 'id'>, callbacks?: RequestCallbacks) =>
      deleteComment({ commentId }, toMutationCallbacks(callbacks)),
  };
}

/**
 * Renames `onFailure` to the mutation's `onError` and accepts missing callbacks. The wrapper
 * around `onSuccess` drops the mutation's arguments, so the caller's function runs without any.
 */
const toMutationCallbacks = ({ onSuccess, onFailure }: RequestCallbacks = {}) => ({
  onSuccess: () => onSuccess?.(),
  onError: onFailure,
});
