import { QueryClient } from '@tanstack/react-query';
import { NoAnswer } from './failureText';
import { Refusal } from './refusal';

// Without a connection a request fails, in the browser as on a device: one that waits for it has no end to show.
const networkMode = 'always';

const mostRetries = 3;

/** A phone that has just been woken needs a moment to find its network. But a refusal stays one, and whoever waited for one late answer must not wait for three more. */
const retry = (failures: number, error: Error) =>
  failures < mostRetries &&
  !(error instanceof Refusal || (error instanceof NoAnswer && error.reason === 'late'));

/** The one cache of the service's answers. Signing out clears it. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { networkMode, retry }, mutations: { networkMode } },
});
