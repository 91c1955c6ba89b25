import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange } from '@/platform/reachability';
import { NoAnswer } from './failureText';

// Without a connection a request fails, in the browser as on a device: one that waits for it has no end to show.
const networkMode = 'always';

/**
 * How long an answer counts as fresh, for `staleTime`. One from before the device's clock was set back is never fresh: by a
 * number alone it would be until that time comes again.
 */
export const freshFor =
  (time: number) =>
  ({ state }: { state: { dataUpdatedAt: number } }) =>
    state.dataUpdatedAt > Date.now() ? -Infinity : time;

const mostRetries = 3;

/**
 * A phone that has just been woken needs a moment to find its network. But whatever the service has answered stays so,
 * and whoever waited for one late answer must not wait for three more.
 */
export const retry = (failures: number, error: Error) =>
  failures < mostRetries && error instanceof NoAnswer && error.reason !== 'late';

// What is on the screen is asked for anew when the person comes back to it, and when the network does. On a device the
// library would notice neither.
focusManager.setEventListener((setFocused) =>
  onAppStateChange((state) => setFocused(state === 'active')),
);
onlineManager.setEventListener((setOnline) =>
  onReachabilityChange((isConnected) => setOnline(isConnected === true)),
);

export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: { networkMode, retry, refetchOnReconnect: true, staleTime: freshFor(0) },
      mutations: { networkMode },
    },
  });

/** The one cache of the service's answers. Signing out clears it. */
export const queryClient = createQueryClient();
