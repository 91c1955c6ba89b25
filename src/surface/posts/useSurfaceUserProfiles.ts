import { useState } from 'react';
import { fetchUserProfile } from '@/api/people/session';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { UserProfile } from '@/records/UserProfile';

/** The people whose posts are on a board. */
export function useSurfaceUserProfiles({
  onFetchError,
}: { onFetchError?: (error: unknown) => void } = {}) {
  const client = useApiClient();
  const [userProfiles, setUserProfiles] = useState<ReadonlyMap<number, UserProfile>>(new Map());

  async function fetchUserProfiles(userIds: number[]) {
    const unknown = userIds.filter((id) => !userProfiles.has(id));
    try {
      const found = await Promise.all(
        unknown.map((userId) => client.request(fetchUserProfile, { userId })),
      );
      if (found.length === 0) return;
      setUserProfiles(
        (known) => new Map([...known, ...found.map((one) => [one.id, one] as const)]),
      );
    } catch (error) {
      onFetchError?.(error);
    }
  }
  return { userProfiles, fetchUserProfiles };
}
