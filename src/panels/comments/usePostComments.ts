import { useQuery } from '@tanstack/react-query';
import {
  addOlderComment,
  fetchOlderComments,
  type OlderComment,
  updateOlderComment,
} from '@/api/posts/olderComments';
import { deleteWishComment } from '@/api/posts/comments';
import { useChange } from '@/api/replies/useChange';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { whileSending } from '@/surface/responses/commentDrafts';

/** The comments on one post, and how they change. Each change asks for them anew. */
export function usePostComments(wishId: number) {
  const client = useApiClient();
  const {
    data: comments,
    isError,
    refetch,
  } = useQuery({
    queryKey: [QueryKey.fetchWishComments, wishId],
    queryFn: () => client.request(fetchOlderComments, { wishId }),
    gcTime: 0,
  });
  const refresh = () => void refetch();

  const { mutate: addComment } = useChange({
    // Also after a failure: the list tells whether only the answer was lost.
    change: (body: string) =>
      whileSending(wishId, client.request(addOlderComment, { wishId, body })).finally(refresh),
  });
  const { mutate: updateComment, isPending: isUpdating } = useChange({
    change: (comment: OlderComment) => client.request(updateOlderComment, { comment }),
    onSuccess: refresh,
  });
  const { mutate: deleteComment } = useChange({
    change: (commentId: number) => client.request(deleteWishComment, { commentId }),
    onSuccess: refresh,
  });
  return { comments, isError, refetch, addComment, updateComment, isUpdating, deleteComment };
}
