import { useEffect, useRef, useState } from 'react';
import { fetchUserProfile } from '@/api/people/session';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { UserProfile } from '@/records/UserProfile';
import { batchUsers } from '../batchUsers';
import { queueUserRequest } from '../queueUserRequest';

/** Loads the profiles of the users who wrote a board's posts. */
export function useSurfaceUserProfiles({
  onFetchError,
}: { onFetchError?: (error: unknown) => void } = {}) {
  const client = useApiClient();
  const [userProfiles, setUserProfiles] = useState<ReadonlyMap<number, UserProfile>>(new Map());

  const requestedIds = useRef(new Set<number>());
  /** Cancels the requests when the user leaves the board. Otherwise, the next board's users would have to wait for them. */
  const signal = useRef<AbortSignal>(undefined);
  useEffect(() => {
    const visit = new AbortController();
    signal.current = visit.signal;
    return () => visit.abort();
  }, []);

  /** Fetches each profile only once. If a request fails, tries again when the author's next post arrives. */
  async function fetchUserProfiles(userIds: number[]) {
    const addProfile = batchUsers<UserProfile>((profiles) => {
      const added = profiles.map((profile) => [profile.id, profile] as const);
      setUserProfiles((current) => new Map([...current, ...added]));
    });
    const newIds = userIds.filter((id) => !requestedIds.current.has(id));
    await Promise.all(
      newIds.map(async (userId) => {
        requestedIds.current.add(userId);
        try {
          const profile = await queueUserRequest(() =>
            client.request(fetchUserProfile, { userId }, { signal: signal.current }),
          );
          addProfile(profile);
        } catch (error) {
          requestedIds.current.delete(userId);
          onFetchError?.(error);
        }
      }),
    );
  }
  return { userProfiles, fetchUserProfiles };
}
