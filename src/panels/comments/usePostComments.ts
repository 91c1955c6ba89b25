import { useQuery, useQueryClient } from '@tanstack/react-query';
import {
  addLegacyComment,
  fetchLegacyComments,
  type LegacyComment,
  updateLegacyComment,
} from '@/api/posts/legacyComments';
import { deleteWishComment } from '@/api/posts/comments';
import { useChange } from '@/api/replies/useChange';
import { QueryKey } from '@/core/QueryKey';
import { showMessage } from '@/core/requests/alerts';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useIsMounted } from '@/core/useIsMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import { keepDraftUntilSent } from '@/surface/responses/commentDrafts';

type PostCommentsOptions = {
  /** Called after each change, even if it failed or the panel has closed. */
  onSettled: () => void;
};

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
    queryFn: ({ signal }) => client.request(fetchLegacyComments, { wishId }, { signal }),
    gcTime: 0,
  });
  async function reloadComments(changeError: unknown) {
    // A request that is already pending may return the list without the change, so cancel it.
    await queryClient.cancelQueries({ queryKey });
    const { isRefetchError, data: latestComments } = await refetch();
    // Don't show a second alert if the change has failed too. An empty panel shows this error itself.
    if (!changeError && isRefetchError && latestComments?.length && isMounted.current) {
      void showMessage(__('There was an issue loading the comments, please try again.'));
    }
  }
  function onSettled(_data: unknown, error: unknown) {
    // Fetch the list even after a failure: the change may have been saved and only the response lost.
    void reloadComments(error);
    options.onSettled();
  }

  const { mutate: addComment } = useChange({
    change: (body: string) =>
      keepDraftUntilSent(wishId, client.request(addLegacyComment, { wishId, body })),
    onSettled,
  });
  const { mutate: updateComment, isPending: isUpdating } = useChange({
    change: (comment: LegacyComment) => client.request(updateLegacyComment, { comment }),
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
