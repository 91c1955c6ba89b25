import { act, waitFor } from '@testing-library/react-native';
import { ApiClient } from '@/core/rest/ApiClient';
import { aDashboardWall } from '@/records/fixtures';
import { renderForUser } from '../renderForUser';
import { useCreateWall } from './useCreateWall';
import { useDashboardWalls } from './useDashboardWalls';
import { useWallOperations } from './useWallOperations';
import { removeWallFromRecentsRequest } from './wallOperations';

const list = 'GET /api/7/walls?filter=all&page[size]=20&page[number]=0';
const emptyPage = { data: [], meta: { page: { nextPage: null, hasNextPage: false } } };
const refusal = { errors: [{ status: '403', title: 'Forbidden', detail: 'Not yours.' }] };

async function openList(answers: Record<string, unknown>) {
  const useOperationsBesideList = () => {
    const { walls } = useDashboardWalls({ type: 'user', filter: 'all' });
    return { walls, ...useWallOperations() };
  };
  const { result, sent } = renderForUser(useOperationsBesideList, answers);
  await waitFor(() => expect(result.current.walls).toEqual([]));
  sent.length = 0;
  return { operations: result.current, sent };
}

it.each([
  ['archiveWall', 'PUT /api/7/walls/12/archive', true],
  ['unarchiveWall', 'PUT /api/7/walls/12/unarchive', true],
  ['removeWallFromRecents', 'DELETE /api/1/walls/12/remove_from_recents', true],
  ['deleteWall', 'DELETE /walls/12', true],
  // The dialog of this one closes before the lists may lose the board.
  ['leaveWall', 'POST /api/7/wall_collaborators/leave', false],
] as const)('%s counts as done once the service agreed', async (name, request, refreshes) => {
  const answers: Record<string, unknown> = { [list]: emptyPage, [request]: refusal };
  const { operations, sent } = await openList(answers);
  const refused = { onSuccess: jest.fn(), onError: jest.fn() };
  act(() => operations[name]({ wallId: 12 }, refused));
  await waitFor(() => expect(refused.onError).toHaveBeenCalled());
  expect(refused.onSuccess).not.toHaveBeenCalled();
  // Somebody else may have deleted it, or an earlier answer may have been lost.
  expect(sent).toEqual(refreshes ? [request, list] : [request]);

  answers[request] = {};
  sent.length = 0;
  const onSuccess = jest.fn();
  act(() => operations[name]({ wallId: 12 }, { onSuccess }));
  await waitFor(() => expect(onSuccess).toHaveBeenCalled());
  expect(sent).toEqual(refreshes ? [request, list] : [request]);
});

it('takes a board out of a long list without asking for all of it again', async () => {
  const archive = (page: number) =>
    `GET /api/7/walls?filter=archived&page[size]=20&page[number]=${page}`;
  const pageOf = (ids: number[], nextPage: number | null) => ({
    data: ids.map((id) => ({ id: `${id}`, attributes: aDashboardWall({ id }) })),
    meta: { page: { nextPage, hasNextPage: nextPage !== null } },
  });
  const answers: Record<string, unknown> = {
    [archive(0)]: pageOf([1, 2], 2),
    [archive(2)]: pageOf([3, 4], 3),
    'PUT /api/7/walls/1/unarchive': {},
  };
  const useArchive = () => ({
    ...useDashboardWalls({ type: 'user', filter: 'archived' }),
    ...useWallOperations(),
  });
  const { result, sent } = renderForUser(useArchive, answers);
  const ids = () => result.current.walls?.map(({ id }) => id);
  await waitFor(() => expect(ids()).toEqual([1, 2]));
  await act(async () => result.current.fetchNextWallsPage());
  await waitFor(() => expect(ids()).toEqual([1, 2, 3, 4]));

  sent.length = 0;
  answers[archive(2)] = pageOf([4, 5], null);
  act(() => result.current.unarchiveWall({ wallId: 1 }));
  await waitFor(() => expect(ids()).toEqual([2, 3, 4, 5]));
  expect(sent).toEqual(['PUT /api/7/walls/1/unarchive', archive(2)]);
});

it('brings a new board into the lists, also when nobody has waited for it', async () => {
  const answers = { [list]: emptyPage, 'POST /api/7/walls': { id: 12 } };
  const useCreationBesideList = () => {
    const { walls } = useDashboardWalls({ type: 'user', filter: 'all' });
    return { walls, ...useCreateWall() };
  };
  const { result, sent } = renderForUser(useCreationBesideList, answers);
  await waitFor(() => expect(result.current.walls).toEqual([]));
  act(() => result.current.createWall({ viz: 'grid' }));
  await waitFor(() => expect(sent).toEqual([list, 'POST /api/7/walls', list]));
});

it.each([
  [{ error: 'No more boards.' }, 'No more boards.'],
  [refusal, 'Not yours.'],
])('makes no board out of the refusal %j', async (reply, reason) => {
  const { result } = renderForUser(useCreateWall, { 'POST /api/7/walls': reply });
  const onError = jest.fn();
  act(() => result.current.createWall({ viz: 'grid' }, { onError }));
  await waitFor(() => expect(onError).toHaveBeenCalledWith(new Error(reason)));
  expect(result.current.createWallError).toEqual(new Error(reason));
  act(() => result.current.resetCreateWall());
  await waitFor(() => expect(result.current.createWallError).toBeNull());
});

it.each([
  ['an empty answer', true, new Response('', { status: 200 })],
  ['the page of a broken proxy', false, new Response('<h1>Bad gateway</h1>', { status: 502 })],
  ['an empty failure', false, new Response('', { status: 502 })],
])('%s means that a board left the recents: %s', async (_, isDone, reply) => {
  globalThis.fetch = async () => reply;
  const removal = new ApiClient('corkel.test').request(removeWallFromRecentsRequest, { wallId: 1 });
  expect(
    await removal.then(
      () => true,
      () => false,
    ),
  ).toBe(isDone);
});
