import { useState } from 'react';
import { UserProfile } from '@/records/UserProfile';
import { useFetchPerson } from '../contributors/useFetchPerson';

/** The people whose posts are on a board. */
export function useSurfaceUserProfiles({
  onFetchError,
}: { onFetchError?: (error: unknown) => void } = {}) {
  const fetchPerson = useFetchPerson();
  const [userProfiles, setUserProfiles] = useState<ReadonlyMap<number, UserProfile>>(new Map());

  const fetchUserProfile = async (id: number) => UserProfile.parse(await fetchPerson(id));

  async function fetchUserProfiles(userIds: number[]) {
    const unknown = userIds.filter((id) => !userProfiles.has(id));
    try {
      const found = await Promise.all(unknown.map(fetchUserProfile));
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
