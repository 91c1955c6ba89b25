import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { freshFor } from '@/core/queryClient';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { selectCurrentUser, selectToken } from '@/core/store/selectors';
import { toCamelCaseKeys } from '@/records/keyCase';
import type { User } from '@/records/User';
import { fetchUser } from './session';

/**
 * How long to reuse a response, in milliseconds: long enough for all components that mount together with a new screen.
 */
const userStaleTime = 5000;

/**
 * Returns the signed-in user. Until the service responds, this is the stored user so that no screen has to wait. Only
 * the focused screen sends requests.
 */
export function useCurrentUser() {
  const client = useApiClient();
  const authToken = useSelector(selectToken);
  const storedUser = useSelector(selectCurrentUser);
  const isFocused = useIsScreenFocused();
  const { data, refetch: refetchUser } = useQuery({
    queryKey: [QueryKey.fetchUserDetails, { authToken }],
    queryFn: () => client.request(fetchUser, { authToken }),
    enabled: isFocused && Boolean(authToken),
    staleTime: freshFor(userStaleTime),
  });

  const lastKnownUser = useMemo(
    () => (storedUser?.id ? (toCamelCaseKeys(storedUser) as User) : null),
    [storedUser],
  );
  return { user: data ?? lastKnownUser, refetchUser };
}
