import { useEffect, useMemo, useState } from 'react';
import { fetchContributorIds, fetchSurfaceUser, type SurfaceUser } from '@/api/boards/contributors';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { openProfilePage } from '@/links/openProfileScreen';
import { inOrder } from './contributorOrder';

type ContributorsProps = {
  wallId: number;
  /** Absent until the board has loaded. */
  builderId?: number;
};

/** Everybody who wrote on a board. */
export function useContributorsModalPresenter({ wallId, builderId }: ContributorsProps) {
  const client = useApiClient();
  const [people, setPeople] = useState<SurfaceUser[]>([]);
  const [visible, setVisible] = useState(false);
  const [openings, setOpenings] = useState(0);

  useEffect(() => {
    if (!builderId) return;
    let isOutdated = false;
    async function fetchContributors() {
      const ids = await client.request(fetchContributorIds, { wallId });
      if (!ids) throw new Error('The service refused the list');
      if (isOutdated) return;
      setPeople((known) => known.filter(({ id }) => ids.includes(id)));
      ids.forEach((userId) =>
        // Whose account is gone is missing in the list.
        fetchPerson(userId).catch(() => {}),
      );
    }
    async function fetchPerson(userId: number) {
      const person = await client.request(fetchSurfaceUser, { userId });
      if ('status' in person) throw new Error(person.detail);
      if (isOutdated) return;
      setPeople((known) => [...known.filter(({ id }) => id !== userId), person]);
    }
    fetchContributors().catch((error) =>
      console.warn('[useContributorsModalPresenter] Failed to fetch contributors:', error),
    );
    return () => {
      isOutdated = true;
    };
  }, [client, wallId, builderId, openings]);

  const contributors = useMemo(() => inOrder(people, builderId), [people, builderId]);

  return {
    contributors,
    visible,
    setVisible(isVisible: boolean) {
      setVisible(isVisible);
      // Somebody may have begun to write since the last time.
      if (isVisible) setOpenings((count) => count + 1);
    },
    showUserProfile: openProfilePage,
  };
}
