import { useQuery } from '@tanstack/react-query';
import { z } from 'zod';
import { createTaskQueue } from '@/core/createTaskQueue';
import { queryClient } from '@/core/queryClient';
import { QueryKey } from '@/core/QueryKey';
import { keyValueStore } from '@/platform/keyValueStore';

const logPrefix = '[usePersistedContentPickerSearchInfo]';
const storageKey = '@corkel/main-app/persistedContentPickerSearchInfo';
const queryKey = [QueryKey.getPersistedContentPickerSearchInfo];
const maxQueries = 10;

const searchInfoSchema = z.object({
  version: z.literal(3),
  recentQueries: z.array(z.string()),
  recentSearchProviderId: z.string().nullable(),
});
type SearchInfo = z.infer<typeof searchInfoSchema>;

export async function getPersistedContentPickerSearchInfo(): Promise<SearchInfo> {
  const text = await keyValueStore.getItem(storageKey);
  if (text) {
    try {
      return searchInfoSchema.parse(JSON.parse(text));
    } catch (error) {
      console.error(`${logPrefix} Failed to parse persisted search info:`, error);
    }
  }
  return fetchV2SearchInfoEntry();
}

const providerIds: Record<string, string> = {
  gif: 'gifSearch',
  image: 'imageSearch',
  spotify: 'spotifySearch',
  youtube: 'youtubeSearch',
  web: 'webSearch',
};

/** Reads the history that an earlier version of the app stored under two keys. */
async function fetchV2SearchInfoEntry(): Promise<SearchInfo> {
  const [searches, provider] = await Promise.all([
    keyValueStore.getItem('@corkel/main-app:content-picker:recent-searches'),
    keyValueStore.getItem('@corkel/main-app:content-picker:last-used-provider'),
  ]);
  return {
    version: 3,
    recentQueries: readOldQueries(searches),
    recentSearchProviderId: providerIds[provider ?? ''] ?? null,
  };
}

const oldEntrySchema = z.object({ version: z.literal(2), searchQuery: z.string().min(1) });

function readOldQueries(text: string | null): string[] {
  try {
    const entries: unknown[] = JSON.parse(text || '[]');
    return entries.flatMap((entry) => oldEntrySchema.safeParse(entry).data?.searchQuery ?? []);
  } catch {
    return []; // not a valid list
  }
}

const withQuery = (queries: string[], query: string) =>
  [...new Set([query, ...queries])].filter(Boolean).slice(0, maxQueries);

const inTurn = createTaskQueue(1);

/** Applies changes one after another so that simultaneous changes don't overwrite each other. */
const changeSearchInfo = (change: (info: SearchInfo) => Partial<SearchInfo>): Promise<void> =>
  inTurn(async () => {
    const info = await getPersistedContentPickerSearchInfo();
    await keyValueStore.setItem(storageKey, JSON.stringify({ ...info, ...change(info) }));
    void queryClient.invalidateQueries({ queryKey });
  });

export const addRecentQuery = (query: string) =>
  changeSearchInfo(({ recentQueries }) => ({ recentQueries: withQuery(recentQueries, query) }));

export const clearRecentQueries = () => changeSearchInfo(() => ({ recentQueries: [] }));

export const setRecentSearchProviderId = (id: string) =>
  changeSearchInfo(() => ({ recentSearchProviderId: id }));

export function usePersistedContentPickerSearchInfo() {
  const { data } = useQuery({
    queryKey,
    queryFn: getPersistedContentPickerSearchInfo,
  });
  return {
    recentQueries: data?.recentQueries ?? [],
    recentSearchProviderId: data?.recentSearchProviderId ?? null,
    addRecentQuery,
    clearRecentQueries,
    setRecentSearchProviderId,
  };
}
