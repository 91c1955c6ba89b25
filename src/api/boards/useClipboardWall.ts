import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { readClipboard } from '@/platform/clipboard';
import { fetchWallByUrl } from './wall';
import { extractFetchWallDataUriFromWallUrl, isCorkelWallUrl } from './wallUrl';

/** The board whose address somebody has copied. Nothing else of the clipboard leaves the device. */
export function useClipboardWall() {
  const client = useApiClient();

  const {
    data: clipboardWall,
    refetch: refetchClipboardWall,
    isLoading: isLoadingClipboardWall,
  } = useQuery({
    queryKey: [DashboardQueryKey.getClipboardWall],
    queryFn: async () => {
      const text = await readClipboard();
      if (!isCorkelWallUrl(text)) return null;
      const url = extractFetchWallDataUriFromWallUrl(text);
      const wall = await client.request(fetchWallByUrl, { url });
      // Of a closed board the service tells too little to show it.
      return 'id' in wall ? wall : null;
    },
    // The clipboard itself tells better when to look.
    refetchOnWindowFocus: false,
  });
  return { clipboardWall, refetchClipboardWall, isLoadingClipboardWall };
}
