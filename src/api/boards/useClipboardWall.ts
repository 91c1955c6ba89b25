import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { readClipboard } from '@/platform/clipboard';
import { fetchWallByUrl } from './wall';
import { extractFetchWallDataUriFromWallUrl, isCorkelWallUrl } from './wallUrl';

/** Returns the board whose URL is on the clipboard. Never sends any other clipboard content to the service. */
export function useClipboardWall() {
  const client = useApiClient();

  const {
    data: lastWall,
    isError,
    refetch: refetchClipboardWall,
    isLoading: isLoadingClipboardWall,
  } = useQuery({
    queryKey: [DashboardQueryKey.getClipboardWall],
    queryFn: async () => {
      const text = await readClipboard();
      if (!isCorkelWallUrl(text)) return null;
      return client.request(fetchWallByUrl, { url: extractFetchWallDataUriFromWallUrl(text) });
    },
    // Turned off because `JoinCorkelDetails` already refetches when the clipboard changes.
    refetchOnWindowFocus: false,
  });
  // If the board can't be fetched, React Query still returns the board that was on the clipboard before.
  const clipboardWall = isError ? null : lastWall;
  return { clipboardWall, refetchClipboardWall, isLoadingClipboardWall };
}
