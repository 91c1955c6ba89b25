import { useMemo, useState } from 'react';
import type { WallAccess } from '@/api/boards/access';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { type AccessRequests, createAccessRequests } from './accessRequests';

/** What the panels get that change the settings. */
export type HeldWallAccess = AccessRequests & { wallAccess: WallAccess };

/** A board's access settings: nothing until they have come, then always what the service has confirmed. */
export function useWallAccess({ id }: { id: number }) {
  const client = useApiClient();
  const [wallAccess, setWallAccess] = useState<WallAccess>();
  const requests = useMemo(() => createAccessRequests(client, id, setWallAccess), [client, id]);
  return { wallAccess, ...requests };
}
