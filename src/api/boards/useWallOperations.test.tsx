import { act, waitFor } from '@testing-library/react-native';
import { ApiClient } from '@/core/rest/ApiClient';
import { aDashboardWall } from '@/records/records.testing';
import { renderHookForUser } from '../renderHookForUser.testing';
import { useCreateWall } from './useCreateWall';
import { useDashboardWalls } from './useDashboardWalls';
import { useWallOperations } from './useWallOperations';
import { removeWallFromRecentsRequest } from './wallOperations';

const list = 'GET /api/7/walls?filter=all&page[size]=20&page[number]=0';
const pageOf = (ids: number[], nextPage: number | null) => ({
  data: ids.map((id) => ({ id: `${id}`, attributes: aDashboardWall({ id }) })),
  meta: { page: { nextPage, hasNextPage: nextPage !== null } },
});
const refusal = { errors: [{ status: '403', title: 'Forbidden', detail: 'Not yours.' }] };

const useOperationsWithList = () => ({
  ...useDashboardWalls({ type: 'user', filter: 'all' }),
  ...useWallOperations(),
});

async function openList(replies: Record<string, unknown>) {
  const { result, sent } = renderHookForUser(useOperationsWithList, replies);
  await waitFor(() => expect(result.current.walls).toHaveLength(1));
  sent.length = 0;
  return { operations: result.current, walls: () => result.current.walls, sent };
}

it.each([
  ['archiveWall', 'PUT /api/7/walls/12/archive', 'removed'],
  ['unarchiveWall', 'PUT /api/7/walls/12/unarchive', 'refetched'],
  ['removeWallFromRecents', 'DELETE /api/1/walls/12/remove_from_recents', 'refetched'],
  ['deleteWall', 'DELETE /walls/12', 'removed'],
  // `useLeaveAlert` refetches the lists itself, once its dialog has closed.
  ['leaveWall', 'POST /api/7/wall_collaborators/leave', 'unchanged'],
] as const)('%s succeeds only if the service accepts it', async (name, request, effectOnList) => {
  const replies: Record<string, unknown> = { [list]: pageOf([12], null), [request]: refusal };
  const { operations, walls, sent } = await openList(replies);
  const refused = { onSuccess: jest.fn(), onError: jest.fn() };
  act(() => operations[name]({ wallId: 12 }, refused));
  await waitFor(() => expect(refused.onError).toHaveBeenCalled());
  expect(refused.onSuccess).not.toHaveBeenCalled();
  // After a failure, refetch: another user may have deleted the board, or an earlier reply may have been lost.
  expect(sent).toEqual(effectOnList === 'unchanged' ? [request] : [request, list]);
  await waitFor(() => expect(walls()).toHaveLength(1));

  replies[request] = {};
  sent.length = 0;
  const onSuccess = jest.fn();
  act(() => operations[name]({ wallId: 12 }, { onSuccess }));
  await waitFor(() => expect(onSuccess).toHaveBeenCalled());
  expect(sent).toEqual(effectOnList === 'refetched' ? [request, list] : [request]);
  await waitFor(() => expect(walls()).toHaveLength(effectOnList === 'removed' ? 0 : 1));
});

it('refetches a list that was still loading when a board was archived', async () => {
  let sendLateReply = (_page: object) => {};
  const replies: Record<string, unknown> = {
    [list]: new Promise((resolve) => (sendLateReply = resolve)),
    'PUT /api/7/walls/12/archive': {},
  };
  const { result, sent } = renderHookForUser(useOperationsWithList, replies);
  await waitFor(() => expect(sent).toEqual([list]));
  replies[list] = pageOf([13], null);
  act(() => result.current.archiveWall({ wallId: 12 }));
  await waitFor(() => expect(result.current.walls).toMatchObject([{ id: 13 }]));
  await act(async () => sendLateReply(pageOf([12, 13], null)));
  expect(result.current.walls).toMatchObject([{ id: 13 }]);
});

describe('removing a board from a long list', () => {
  const archive = (page: number) =>
    `GET /api/7/walls?filter=archived&page[size]=20&page[number]=${page}`;
  const unarchive = (id: number) => `PUT /api/7/walls/${id}/unarchive`;

  async function openArchive() {
    const replies: Record<string, unknown> = {
      [archive(0)]: pageOf([1, 2], 2),
      [archive(2)]: pageOf([3, 4], 3),
      [archive(3)]: pageOf([5, 6], null),
      [unarchive(1)]: {},
    };
    const useArchive = () => ({
      ...useDashboardWalls({ type: 'user', filter: 'archived' }),
      ...useWallOperations(),
    });
    const { result, sent } = renderHookForUser(useArchive, replies);
    const ids = () => result.current.walls?.map(({ id }) => id);
    await waitFor(() => expect(ids()).toEqual([1, 2]));
    const scrollDown = () => act(async () => void result.current.fetchNextWallsPage());
    await scrollDown();
    await waitFor(() => expect(ids()).toEqual([1, 2, 3, 4]));
    sent.length = 0;
    const unarchiveBoard = (wallId: number) => act(() => result.current.unarchiveWall({ wallId }));
    /** Makes the service return the list without its first board so that all others move up. */
    const removeFirstBoard = () =>
      Object.assign(replies, {
        [archive(0)]: pageOf([2, 3], 2),
        [archive(2)]: pageOf([4, 5], 3),
        [archive(3)]: pageOf([6], null),
      });
    return {
      replies,
      sent,
      ids,
      scrollDown,
      unarchiveBoard,
      removeFirstBoard,
    };
  }

  it('refetches the last page when the user scrolls on, because it now holds one more board', async () => {
    const { sent, ids, scrollDown, unarchiveBoard, removeFirstBoard } = await openArchive();
    removeFirstBoard();
    unarchiveBoard(1);
    await waitFor(() => expect(ids()).toEqual([2, 3, 4]));
    await scrollDown();
    await waitFor(() => expect(ids()).toEqual([2, 3, 4, 5]));
    await scrollDown();
    await waitFor(() => expect(ids()).toEqual([2, 3, 4, 5, 6]));
    expect(sent).toEqual([unarchive(1), archive(2), archive(3)]);
  });

  it('leaves no gap after removing more boards than a page holds', async () => {
    const { replies, ids, scrollDown, unarchiveBoard } = await openArchive();
    for (const id of [1, 2, 3]) {
      replies[unarchive(id)] = {};
      unarchiveBoard(id);
      await waitFor(() => expect(ids()).not.toContain(id));
    }
    Object.assign(replies, { [archive(0)]: pageOf([4, 5], 2), [archive(2)]: pageOf([6], null) });
    await scrollDown();
    await scrollDown();
    await waitFor(() => expect(ids()).toEqual([4, 5, 6]));
  });

  it.each([
    ['arrives', false],
    ['is requested', true],
  ])('leaves no gap if the next page %s while the change is pending', async (_, isLate) => {
    const { replies, ids, scrollDown, unarchiveBoard, removeFirstBoard } = await openArchive();
    const createDeferred = () => {
      let finish = () => {};
      return {
        finish: () => finish(),
        promise: new Promise<void>((resolve) => (finish = resolve)),
      };
    };
    const change = createDeferred();
    const page = createDeferred();
    replies[unarchive(1)] = change.promise.then(() => ({}));
    unarchiveBoard(1);
    removeFirstBoard();
    replies[archive(3)] = page.promise.then(() => pageOf([6], null));
    await scrollDown();
    if (!isLate) {
      page.finish();
      await waitFor(() => expect(ids()).toEqual([1, 2, 3, 4, 6]));
    }
    change.finish();
    await waitFor(() => expect(ids()).not.toContain(1));
    page.finish();
    await waitFor(async () => {
      await scrollDown();
      expect(ids()).toEqual([2, 3, 4, 5, 6]);
    });
  });
});

it('refetches the lists after creating a board, even if the caller passed no callbacks', async () => {
  const replies = { [list]: pageOf([], null), 'POST /api/7/walls': { id: 12 } };
  const useCreationWithList = () => {
    const { walls } = useDashboardWalls({ type: 'user', filter: 'all' });
    return { walls, ...useCreateWall() };
  };
  const { result, sent } = renderHookForUser(useCreationWithList, replies);
  await waitFor(() => expect(result.current.walls).toEqual([]));
  act(() => result.current.createWall({ viz: 'grid' }));
  await waitFor(() => expect(sent).toEqual([list, 'POST /api/7/walls', list]));
});

it.each([
  [{ error: 'No more boards.' }, 'No more boards.'],
  [refusal, 'Not yours.'],
])('creates no board when the service replies %j', async (reply, reason) => {
  const { result } = renderHookForUser(useCreateWall, { 'POST /api/7/walls': reply });
  const onError = jest.fn();
  act(() => result.current.createWall({ viz: 'grid' }, { onError }));
  await waitFor(() => expect(onError).toHaveBeenCalledWith(new Error(reason)));
  await waitFor(() => expect(result.current.isCreateWallError).toBe(true));
  act(() => result.current.resetCreateWall());
  await waitFor(() => expect(result.current.isCreateWallError).toBe(false));
});

it.each([
  ['an empty reply', true, new Response('', { status: 200 })],
  ['a reply that is not JSON', true, new Response('OK', { status: 200 })],
  ['an error page', false, new Response('<h1>Bad gateway</h1>', { status: 502 })],
  ['an empty error reply', false, new Response('', { status: 502 })],
])('returns whether a removal from recents succeeded after %s: %s', async (_, isDone, reply) => {
  globalThis.fetch = async () => reply;
  const removal = new ApiClient('corkel.test').request(removeWallFromRecentsRequest, { wallId: 1 });
  expect(
    await removal.then(
      () => true,
      () => false,
    ),
  ).toBe(isDone);
});
