import { QueryClient } from '@tanstack/react-query';

/** The one cache of the service's answers. Signing out clears it. */
export const queryClient = new QueryClient();
