import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { getFirstPages } from '@/api/boards/useDashboardWalls';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { QueryKey } from '@/core/QueryKey';
import { readSeenLists, type SeenList, storeSeenLists } from '@/core/seenLists';
import { selectCurrentUser, selectToken } from '@/core/store/selectors';

/** The queries whose results are stored for the next run: the dashboard's accounts, folders and boards. */
const savedQueryNames: readonly unknown[] = [
  QueryKey.fetchUserDetails,
  QueryKey.fetchLibraries,
  DashboardQueryKey.getFolders,
  DashboardQueryKey.getSharedCollections,
  DashboardQueryKey.getDashboardWalls,
];
const listLimit = 40;

/**
 * Returns a query that reads the lists stored during the last run and adds them to the query cache, where the dashboard
 * finds them. Signing out deletes both copies.
 */
export const seenListsQuery = (userId: unknown, authToken: string | null) =>
  queryOptions({
    queryKey: [DashboardQueryKey.getSeenLists, userId],
    queryFn: async ({ client, signal }) => {
      const lists = await readSeenLists(userId);
      if (signal.aborted) return null; // the user has signed out
      for (const name of savedQueryNames) client.setQueryDefaults([name], { gcTime: Infinity });
      for (const { queryKey, data } of lists) {
        const isUser = queryKey[0] === QueryKey.fetchUserDetails;
        const key = isUser ? [QueryKey.fetchUserDetails, { authToken }] : queryKey;
        const isNew = client.getQueryData(key) === undefined;
        // Mark the list as outdated so that it's refetched when it's shown.
        if (isNew) client.setQueryData(key, data, { updatedAt: 0 });
      }
      return null;
    },
    enabled: Boolean(userId && authToken),
    staleTime: Infinity,
    gcTime: Infinity,
  });

/**
 * Restores the lists from the last run so that the dashboard shows them without waiting for the service. Returns false
 * until they have been read. Don't render the dashboard before that, or its lists would render twice.
 */
export function useRestoreSeenLists() {
  const queryClient = useQueryClient();
  const authToken = useSelector(selectToken);
  const userId = useSelector(selectCurrentUser)?.id;
  const { isFetched: areRestored } = useQuery(seenListsQuery(userId, authToken));

  useEffect(() => {
    if (!areRestored) return;
    let timer: ReturnType<typeof setTimeout>;
    const stopWatching = queryClient.getQueryCache().subscribe(({ type, query }) => {
      if (type !== 'updated' || !savedQueryNames.includes(query.queryKey[0])) return;
      clearTimeout(timer);
      timer = setTimeout(() => void storeSeenLists(userId, getLatestLists(queryClient)), 1000);
    });
    return () => {
      clearTimeout(timer);
      stopWatching();
    };
  }, [queryClient, userId, areRestored]);
  return areRestored;
}

/** Returns the most recently updated lists, with only the first pages of each. */
const getLatestLists = (queryClient: QueryClient): SeenList[] =>
  queryClient
    .getQueryCache()
    .findAll({ predicate: ({ queryKey }) => savedQueryNames.includes(queryKey[0]) })
    .filter(({ state }) => state.data !== undefined)
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)
    .slice(0, listLimit)
    .map(({ queryKey, state }) => ({
      // Leave the token out of the user's query key, because it must not be stored here.
      queryKey: queryKey[0] === QueryKey.fetchUserDetails ? [queryKey[0]] : queryKey,
      data: getFirstPages(state.data),
    }));
