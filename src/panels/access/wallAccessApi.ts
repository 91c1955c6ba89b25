import { fetchWallAccess, updateWallAccess, type WallAccess } from '@/api/boards/access';
import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import type { ApiClient } from '@/core/rest/ApiClient';

export type WallAccessApi = {
  refreshWallAccess: () => Promise<WallAccess>;
  updateWallAccess: (updates: Partial<WallAccess>) => Promise<WallAccess>;
};

/**
 * Creates functions that fetch and save a board's access settings. Once `onResponse` has received newer settings, it's
 * never called with older ones, even if the responses arrive out of order.
 */
export function createWallAccessApi(
  client: Pick<ApiClient, 'request'>,
  wallId: number,
  onResponse: (access: WallAccess) => void,
): WallAccessApi {
  let lastSent = 0;
  let lastReceived = 0;
  let pendingUpdate: Promise<unknown> = Promise.resolve();

  async function send(request: Promise<unknown>): Promise<WallAccess> {
    const requestNumber = ++lastSent;
    const access = (await rejectIfRefused(request)) as WallAccess;
    if (requestNumber > lastReceived) {
      lastReceived = requestNumber;
      onResponse(access);
    }
    return access;
  }

  async function refresh() {
    // While a change is being saved, the service may still return the old settings, so wait until the save has
    // finished.
    await pendingUpdate;
    return send(client.request(fetchWallAccess, { wallId }));
  }

  return {
    refreshWallAccess: refresh,
    async updateWallAccess(updates) {
      const request = send(client.request(updateWallAccess, { wallId, updates }));
      pendingUpdate = request.catch(() => {});
      try {
        return await request;
      } catch (failure) {
        // The service may have saved the change even if its response was lost, so fetch the settings again. Ignore a
        // second failure, because the caller already reports the first one.
        refresh().catch(() => {});
        throw failure;
      }
    },
  };
}
