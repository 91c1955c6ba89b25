import { useRef, useState } from 'react';
import { fetchUserProfile } from '@/api/people/session';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { UserProfile } from '@/records/UserProfile';

/** The people whose posts are on a board. */
export function useSurfaceUserProfiles({
  onFetchError,
}: { onFetchError?: (error: unknown) => void } = {}) {
  const client = useApiClient();
  const [userProfiles, setUserProfiles] = useState<ReadonlyMap<number, UserProfile>>(new Map());

  const asked = useRef(new Set<number>());

  /** Each is asked for once. Whoever cannot be fetched is asked for with their next post. */
  async function fetchUserProfiles(userIds: number[]) {
    const unknown = userIds.filter((id) => !asked.current.has(id));
    const found = await Promise.all(
      unknown.map(async (userId) => {
        asked.current.add(userId);
        try {
          return [await client.request(fetchUserProfile, { userId })];
        } catch (error) {
          asked.current.delete(userId);
          onFetchError?.(error);
          return [];
        }
      }),
    );
    const profiles = found.flat().map((profile) => [profile.id, profile] as const);
    if (profiles.length > 0) setUserProfiles((known) => new Map([...known, ...profiles]));
  }
  return { userProfiles, fetchUserProfiles };
}
