import { useMemo, useState } from 'react';
import type { WallAccess } from '@/api/boards/access';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { type WallAccessApi, createWallAccessApi } from './wallAccessApi';

export type LoadedWallAccess = WallAccessApi & { wallAccess: WallAccess };

/** Provides a board's access settings. Call `refreshWallAccess` to load them. Until then, `wallAccess` is undefined. */
export function useWallAccess({ id }: { id: number }) {
  const client = useApiClient();
  const [wallAccess, setWallAccess] = useState<WallAccess>();
  const requests = useMemo(() => createWallAccessApi(client, id, setWallAccess), [client, id]);
  return { wallAccess, ...requests };
}
