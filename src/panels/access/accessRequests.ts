import { fetchWallAccess, updateWallAccess, type WallAccess } from '@/api/boards/access';
import { accepted } from '@/api/replies/accepted';
import type { ApiClient } from '@/core/rest/ApiClient';

export type AccessRequests = {
  /** Gives the settings as the service has them now. */
  refreshWallAccess: () => Promise<WallAccess>;
  updateWallAccess: (updates: Partial<WallAccess>) => Promise<WallAccess>;
};

/** Asks for a board's access settings and changes them. `keep` is only told what is newer than what it has. */
export function createAccessRequests(
  client: Pick<ApiClient, 'request'>,
  wallId: number,
  keep: (access: WallAccess) => void,
): AccessRequests {
  let lastSent = 0;
  let lastKept = 0;
  let update: Promise<unknown> = Promise.resolve();

  async function answer(request: Promise<unknown>): Promise<WallAccess> {
    const number = ++lastSent;
    const access = (await accepted(request)) as WallAccess;
    if (number > lastKept) {
      lastKept = number;
      keep(access);
    }
    return access;
  }

  async function refresh() {
    // What is asked for beside a change may be from before it.
    await update;
    return answer(client.request(fetchWallAccess, { wallId }));
  }

  return {
    refreshWallAccess: refresh,
    async updateWallAccess(updates) {
      const request = answer(client.request(updateWallAccess, { wallId, updates }));
      update = request.catch(() => {});
      try {
        return await request;
      } catch (failure) {
        // It may have been carried out all the same, and only its answer was lost.
        refresh().catch(() => {});
        throw failure;
      }
    },
  };
}
