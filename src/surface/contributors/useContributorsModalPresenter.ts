import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { fetchContributorIds, type SurfaceUser } from '@/api/boards/contributors';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { openProfilePage } from '@/links/openProfileScreen';
import { inOrder } from './contributorOrder';
import { useFetchPerson } from './useFetchPerson';

type ContributorsProps = {
  wallId: number;
  /** Absent until the board has loaded. */
  builderId?: number;
};

/** Everybody who wrote on a board. */
export function useContributorsModalPresenter({ wallId, builderId }: ContributorsProps) {
  const client = useApiClient();
  const findPerson = useEffectEvent(useFetchPerson());
  const [people, setPeople] = useState<SurfaceUser[]>([]);
  const [visible, setVisible] = useState(false);

  useEffect(() => {
    if (!builderId) return;
    let isOutdated = false;
    async function fetchContributors() {
      const ids = await client.request(fetchContributorIds, { wallId });
      if (!ids) throw new Error('The service refused the list');
      if (isOutdated) return;
      setPeople([]);
      ids.forEach((userId) =>
        fetchPerson(userId).catch((error) =>
          console.log(
            '[useContributorsModalPresenter][fetchSurfaceUser] fetch surface user errors:',
            error,
          ),
        ),
      );
    }
    async function fetchPerson(userId: number) {
      const person = await findPerson(userId);
      if (!isOutdated) setPeople((known) => [...known, person]);
    }
    fetchContributors().catch((error) =>
      console.log(
        '[useContributorsModalPresenter][fetchContributors] fetch Contributors errors:',
        error,
      ),
    );
    return () => {
      isOutdated = true;
    };
  }, [client, wallId, builderId]);

  const contributors = useMemo(() => inOrder(people, builderId), [people, builderId]);

  return { contributors, visible, setVisible, showUserProfile: openProfilePage };
}
