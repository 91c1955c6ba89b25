import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange } from '@/platform/reachability';
import { NoResponseError } from './failureText';

// Send requests even while offline, so that they fail and the app can show an error. By default they would wait for a
// connection.
const networkMode = 'always';

/**
 * Creates a `staleTime` that also works if the device's clock is set back. Earlier responses then have a date in the
 * future: they count as stale here, but with a plain number they would stay fresh until that date.
 */
export const freshFor =
  (time: number) =>
  ({ state }: { state: { dataUpdatedAt: number } }) =>
    state.dataUpdatedAt > Date.now() ? -Infinity : time;

const maxRetries = 3;

/**
 * Returns whether to retry a failed query. Retries connection errors, because a phone that has just woken up needs a
 * moment to find its network, and unreadable responses. Doesn't retry a refusal, which is final, or a timeout, after
 * which the user has already waited long enough.
 */
export const shouldRetry = (failures: number, error: Error) =>
  failures < maxRetries && error instanceof NoResponseError && error.reason !== 'timeout';

// Refetch the visible data when the user returns to the app or is back online. On its own, TanStack Query detects this
// only in browsers.
focusManager.setEventListener((setFocused) =>
  onAppStateChange((state) => setFocused(state === 'active')),
);
onlineManager.setEventListener((setOnline) =>
  onReachabilityChange((isConnected) => setOnline(isConnected === true)),
);

export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: {
        networkMode,
        retry: shouldRetry,
        refetchOnReconnect: true,
        staleTime: freshFor(0),
      },
      mutations: { networkMode },
    },
  });

/** The app's only query cache. It is cleared when the user signs out. */
export const queryClient = createQueryClient();
