import { useQuery } from '@tanstack/react-query';
import { fetchMapThemes, isFetchMapErrorReply, type MapTheme } from '@/api/boards/backgrounds';
import { QueryKey } from '@/core/QueryKey';
import { Refusal } from '@/core/refusal';
import { useApiClient } from '@/core/rest/ApiClientProvider';

const noThemes: MapTheme[] = [];

export function useFetchedMapThemes() {
  const client = useApiClient();
  const { data: mapThemes = noThemes, refetch: refetchMapThemes } = useQuery({
    queryKey: [QueryKey.fetchMapThemes],
    async queryFn() {
      const themes = await client.request(fetchMapThemes);
      if (isFetchMapErrorReply(themes)) throw new Refusal(themes.detail);
      const byId = new Map(themes.map((theme) => [theme.id, theme]));
      return [...byId.values()].sort((one, other) => one.id - other.id);
    },
  });
  return { mapThemes, refetchMapThemes };
}
