import { QueryClient } from '@tanstack/react-query';

// Without a connection a request fails, in the browser as on a device: one that waits for it has no end to show.
const networkMode = 'always';

/** The one cache of the service's answers. Signing out clears it. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { networkMode }, mutations: { networkMode } },
});
