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

/** The parts of an opening screen are drawn one after the other, and one answer does for all. */
const timeToOpen = 5000;

/**
 * The signed-in user as the service knows them now, asked for while the screen is in front. Until it answers, and when
 * it does not, as they were when the app heard of them last: no screen waits for that.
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
    staleTime: freshFor(timeToOpen),
  });

  const lastKnownUser = useMemo(
    () => (storedUser?.id ? (toCamelCaseKeys(storedUser) as User) : null),
    [storedUser],
  );
  return { user: data ?? lastKnownUser, refetchUser };
}
