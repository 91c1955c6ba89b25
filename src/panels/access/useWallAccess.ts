import { useMemo, useState } from 'react';
import type { WallAccess } from '@/api/boards/access';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { type WallAccessApi, createWallAccessApi } from './wallAccessApi';

/** The result of `useWallAccess` after the settings have loaded. */
export type LoadedWallAccess = WallAccessApi & { wallAccess: WallAccess };

/**
 * Provides a board's access settings as last confirmed by the service. `wallAccess` is undefined until they are
 * fetched.
 */
export function useWallAccess({ id }: { id: number }) {
  const client = useApiClient();
  const [wallAccess, setWallAccess] = useState<WallAccess>();
  const requests = useMemo(() => createWallAccessApi(client, id, setWallAccess), [client, id]);
  return { wallAccess, ...requests };
}
