import { useEffect, useState } from 'react';
import { fetchContributorIds, fetchSurfaceUser, type SurfaceUser } from '@/api/boards/contributors';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { openProfilePage } from '@/links/openProfileScreen';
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

  useEffect(() => {
    if (!builderId) return;
    let isOutdated = false;
    async function fetchContributors() {
      const ids = await client.request(fetchContributorIds, { wallId });
      if (!ids) throw new Error('The service refused the list');
      if (isOutdated) return;
      setPeople((current) => current.filter(({ id }) => ids.includes(id)));
      ids.forEach((userId) =>
        // Leave out users who can't be loaded, for example because their account was deleted.
        fetchPerson(userId).catch(() => {}),
      );
    }
    async function fetchPerson(userId: number) {
      const person = await client.request(fetchSurfaceUser, { userId });
      if ('status' in person) throw new Error(person.detail);
      if (isOutdated) return;
      setPeople((current) => [...current.filter(({ id }) => id !== userId), person]);
    }
    fetchContributors().catch((error) =>
      console.warn('[useContributorsModalPresenter] Failed to fetch contributors:', error),
    );
    return () => {
      isOutdated = true;
    };
  }, [client, wallId, builderId, openCount]);

  return {
    contributors: sortContributors(people, builderId),
    visible,
    setVisible(isVisible: boolean) {
      setVisible(isVisible);
      // Refetch the list, because there may be new contributors.
      if (isVisible) setOpenCount((count) => count + 1);
    },
    showUserProfile: openProfilePage,
  };
}
