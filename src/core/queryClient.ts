import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange } from '@/platform/reachability';
import { NoAnswer } from './failureText';

// Without a connection a request fails, in the browser as on a device: one that waits for it has no end to show.
const networkMode = 'always';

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
      queries: { networkMode, retry, refetchOnReconnect: true },
      mutations: { networkMode },
    },
  });

/** The one cache of the service's answers. Signing out clears it. */
export const queryClient = createQueryClient();
