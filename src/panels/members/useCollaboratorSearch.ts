import { useEffect, useState } from 'react';
import type { BoardMember } from '@/api/boards/access';
import { searchCollaborators } from '@/api/boards/collaborators';
import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useDebounce } from '@/core/useDebounce';

const limit = 5;

/**
 * Searches for members to add, but only when the user pauses typing. Returns undefined until the first response. If a
 * later search fails, the previous result stays visible, which `useQuery` doesn't support.
 */
export function useCollaboratorSearch(text: string): BoardMember[] | undefined {
  const client = useApiClient();
  const query = useDebounce(text, 200);
  const [found, setFound] = useState<BoardMember[]>();
  if (query === '' && found) setFound(undefined);

  useEffect(() => {
    if (query === '') return;
    const search = new AbortController();
    rejectIfRefused(
      client.request(searchCollaborators, { query, limit }, { signal: search.signal }),
    ).then(
      (people) => !search.signal.aborted && setFound(people),
      (error) => {
        if (search.signal.aborted) return;
        console.warn('[MembersPanel] Failed to fetch collaborators:', error);
      },
    );
    return () => search.abort();
  }, [client, query]);

  return text === '' ? undefined : found;
}
