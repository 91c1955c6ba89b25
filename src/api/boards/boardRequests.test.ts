import { getApiClient } from '@/core/connection/ApiClientContainer';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { queryClient } from '@/core/queryClient';
import { RequestClass } from '@/core/requests/RequestClass';
import * as requests from './boardRequests';
import { deleteWallRequest } from './wallOperations';

jest.mock('@/core/connection/ApiClientContainer', () => ({ getApiClient: jest.fn() }));

const board = { id: 12 };
const refusal = { message: 'Only an admin can do that.', private: true };
const request = jest.fn();

beforeEach(() => {
  jest.restoreAllMocks();
  jest.mocked(getApiClient).mockReturnValue({ request } as never);
  request.mockResolvedValue(refusal);
});

it('calls back once, with the reason, when a board may not be deleted', async () => {
  const outcome = await new Promise((resolve) =>
    requests.deleteCorkel(board, (...result) => resolve(result)),
  );
  expect(outcome).toEqual([null, new Error(refusal.message)]);
  expect(request).toHaveBeenCalledWith(deleteWallRequest, { wallId: 12 });
});

it('refetches the search results after deleting a board', async () => {
  const key = [DashboardQueryKey.getSearchWalls, 'poems'];
  queryClient.setQueryData(key, [board]);
  request.mockResolvedValue({});
  await requests.deleteCorkelAsync(board);
  expect(queryClient.getQueryState(key)).toMatchObject({ isInvalidated: true });
});

it('archives a board by ID or record, and rejects anything else', async () => {
  const put = jest.spyOn(RequestClass, 'put').mockResolvedValue({});
  await requests.archiveCorkel(12);
  await requests.unarchiveCorkel(board);
  await expect(requests.archiveCorkel('12' as never)).rejects.toThrow(
    '[Corkel][toggleArchiveCorkel] Invalid parameter: 12',
  );
  expect(put.mock.calls).toEqual([
    ['/api/1/walls/12/archive', {}],
    ['/api/1/walls/12/unarchive', {}],
  ]);

  put.mockResolvedValue(refusal);
  await expect(requests.archiveCorkel(12)).rejects.toThrow(refusal.message);
});
