import { getApiClient } from '@/core/connection/ApiClientContainer';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { queryClient } from '@/core/queryClient';
import type { ResultCallback } from '@/core/requests/json';
import { RequestClass } from '@/core/requests/RequestClass';
import { rejectIfRefused } from '../replies/rejectIfRefused';
import { callWithResult } from '../replies/callWithResult';
import type { Board } from './Board';
import { deleteWallRequest } from './wallOperations';

const nothingToDelete = '[Corkel] deleting corkel failed, no data...';

export async function deleteCorkelAsync(corkel: Board) {
  if (!corkel.id) throw new Error(nothingToDelete);
  return rejectIfRefused(getApiClient().request(deleteWallRequest, { wallId: corkel.id })).finally(
    refreshBoardLists,
  );
}

export function deleteCorkel(corkel: Board, callback: ResultCallback): void {
  if (corkel.id) callWithResult(callback, deleteCorkelAsync(corkel));
  else console.warn(nothingToDelete);
}

export async function toggleArchiveCorkel(
  corkel: number | { id: number },
  action: 'archive' | 'unarchive',
): Promise<void> {
  const id = typeof corkel === 'object' ? corkel.id : corkel;
  // Check the ID, because it can come from a board's web page, which may send anything.
  if (typeof id !== 'number') {
    throw new Error(`[Corkel][toggleArchiveCorkel] Invalid parameter: ${corkel}`);
  }
  await rejectIfRefused(RequestClass.put(`/api/1/walls/${id}/${action}`, {})).finally(
    refreshBoardLists,
  );
}

const boardListKeys = [
  DashboardQueryKey.getDashboardWalls,
  DashboardQueryKey.getFilteredWalls,
  DashboardQueryKey.getSearchWalls,
];

/**
 * Refetches the board lists of the dashboard, the search and the profiles. Call this after a failure too, because the
 * service may have made the change even if its reply was lost.
 */
export function refreshBoardLists() {
  for (const name of boardListKeys) void queryClient.invalidateQueries({ queryKey: [name] });
}

export const archiveCorkel = (corkel: number | { id: number }) =>
  toggleArchiveCorkel(corkel, 'archive');
export const unarchiveCorkel = (corkel: number | { id: number }) =>
  toggleArchiveCorkel(corkel, 'unarchive');
