import { useMemo, useState } from 'react';
import type { WallAccess } from '@/api/boards/access';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { type WallAccessApi, createWallAccessApi } from './wallAccessApi';

/** A board's access settings, with the functions that fetch and update them. */
export type LoadedWallAccess = WallAccessApi & { wallAccess: WallAccess };

/** A board's access settings as last confirmed by the service. `wallAccess` is undefined until they are fetched. */
export function useWallAccess({ id }: { id: number }) {
  const client = useApiClient();
  const [wallAccess, setWallAccess] = useState<WallAccess>();
  const requests = useMemo(() => createWallAccessApi(client, id, setWallAccess), [client, id]);
  return { wallAccess, ...requests };
}
