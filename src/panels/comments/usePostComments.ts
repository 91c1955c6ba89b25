import { useQuery, useQueryClient } from '@tanstack/react-query';
import {
  addOlderComment,
  fetchOlderComments,
  type OlderComment,
  updateOlderComment,
} from '@/api/posts/olderComments';
import { deleteWishComment } from '@/api/posts/comments';
import { useChange } from '@/api/replies/useChange';
import { QueryKey } from '@/core/QueryKey';
import { showMessage } from '@/core/requests/alerts';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useIsMounted } from '@/core/useIsMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import { whileSending } from '@/surface/responses/commentDrafts';

type PostCommentsOptions = {
  /** Called after each change, whatever became of it and of the panel. */
  onSettled: () => void;
};

/** The comments on one post, and how they change. Each change asks for them anew. */
export function usePostComments(wishId: number, options: PostCommentsOptions) {
  const { __ } = useTranslation();
  const client = useApiClient();
  const queryClient = useQueryClient();
  const isMounted = useIsMounted();
  const queryKey = [QueryKey.fetchWishComments, wishId];
  const {
    data: comments,
    isFetching,
    isError,
    refetch,
  } = useQuery({
    queryKey,
    queryFn: ({ signal }) => client.request(fetchOlderComments, { wishId }, { signal }),
    gcTime: 0,
  });
  async function loadAgain() {
    // A list that is still on its way knows nothing of the change.
    await queryClient.cancelQueries({ queryKey });
    return refetch();
  }
  async function showChange() {
    const { isRefetchError, data: shown } = await loadAgain();
    // Where no comments are shown, the panel says so in their place.
    if (isRefetchError && shown?.length && isMounted.current) {
      void showMessage(__('There was an issue loading the comments, please try again.'));
    }
  }
  function onSettled(_answer: unknown, failure: unknown) {
    // After a failure the list tells whether only the answer was lost.
    void (failure ? loadAgain() : showChange());
    options.onSettled();
  }

  const { mutate: addComment } = useChange({
    change: (body: string) =>
      whileSending(wishId, client.request(addOlderComment, { wishId, body })),
    onSettled,
  });
  const { mutate: updateComment, isPending: isUpdating } = useChange({
    change: (comment: OlderComment) => client.request(updateOlderComment, { comment }),
    onSettled,
  });
  const { mutate: deleteComment } = useChange({
    change: (commentId: number) => client.request(deleteWishComment, { commentId }),
    onSettled,
  });
  return {
    comments,
    isFetching,
    isError,
    refetch,
    addComment,
    updateComment,
    isUpdating,
    deleteComment,
  };
}
