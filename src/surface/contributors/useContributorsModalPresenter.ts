import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { fetchContributorIds, fetchSurfaceUser, type SurfaceUser } from '@/api/boards/contributors';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { openProfilePage } from '@/links/openProfileScreen';
import { batchUsers } from '../batchUsers';
import { queueUserRequest } from '../queueUserRequest';
import { sortContributors } from './contributorOrder';

type ContributorsProps = {
  wallId: number;
  /** Undefined until the board has loaded. */
  builderId?: number;
};

export function useContributorsModalPresenter({ wallId, builderId }: ContributorsProps) {
  const client = useApiClient();
  const [people, setPeople] = useState<SurfaceUser[]>([]);
  const [visible, setVisible] = useState(false);
  const [openCount, setOpenCount] = useState(0);
  const areUsersLoading = useRef(false);
  const isMissing = useEffectEvent((userId: number) => people.every(({ id }) => id !== userId));

  useEffect(() => {
    if (!builderId) return;
    const load = new AbortController();
    const { signal } = load;
    const addPerson = batchUsers<SurfaceUser>((added) => {
      if (!signal.aborted) setPeople((current) => [...current, ...added]);
    });
    async function fetchContributors() {
      const ids = await client.request(fetchContributorIds, { wallId });
      if (!ids) throw new Error('The service refused the list');
      if (signal.aborted) return;
      areUsersLoading.current = true;
      setPeople((current) => current.filter(({ id }) => ids.includes(id)));
      // Leave out users who can't be loaded, for example because their account was deleted.
      await Promise.allSettled(
        ids.filter(isMissing).map((userId) => queueUserRequest(() => fetchPerson(userId))),
      );
    }
    async function fetchPerson(userId: number) {
      const person = await client.request(fetchSurfaceUser, { userId }, { signal });
      if ('status' in person) throw new Error(person.detail);
      addPerson(person);
    }
    fetchContributors()
      .catch((error) =>
        console.warn('[useContributorsModalPresenter] Failed to fetch contributors:', error),
      )
      .finally(() => {
        if (!signal.aborted) areUsersLoading.current = false;
      });
    // Cancel the pending requests. Otherwise, the next board's users would have to wait for them.
    return () => load.abort();
  }, [client, wallId, builderId, openCount]);

  return {
    contributors: sortContributors(people, builderId),
    visible,
    setVisible(isVisible: boolean) {
      setVisible(isVisible);
      // Refetch the list, because there may be new contributors. If its users are still loading, let them finish.
      if (isVisible && !areUsersLoading.current) setOpenCount((count) => count + 1);
    },
    showUserProfile: openProfilePage,
  };
}
