import { useQuery } from '@tanstack/react-query';
import { useSelector } from 'react-redux';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { selectToken } from '@/core/store/selectors';
import { fetchUser } from './session';

/** The signed-in user as the service knows them now, asked for while the screen is in front. */
export function useCurrentUser() {
  const client = useApiClient();
  const authToken = useSelector(selectToken);
  const isFocused = useIsScreenFocused();

  const { data: user = null, refetch: refetchUser } = useQuery({
    queryKey: [QueryKey.fetchUserDetails, { authToken }],
    queryFn: () => client.request(fetchUser, { authToken }),
    enabled: isFocused && Boolean(authToken),
  });
  return { user, refetchUser };
}
