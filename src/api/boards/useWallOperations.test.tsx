import { act, waitFor } from '@testing-library/react-native';
import { ApiClient } from '@/core/rest/ApiClient';
import { aDashboardWall } from '@/records/fixtures';
import { renderForUser } from '../renderForUser';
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

const useOperationsBesideList = () => ({
  ...useDashboardWalls({ type: 'user', filter: 'all' }),
  ...useWallOperations(),
});

async function openList(answers: Record<string, unknown>) {
  const { result, sent } = renderForUser(useOperationsBesideList, answers);
  await waitFor(() => expect(result.current.walls).toHaveLength(1));
  sent.length = 0;
  return { operations: result.current, walls: () => result.current.walls, sent };
}

it.each([
  ['archiveWall', 'PUT /api/7/walls/12/archive', 'taken out'],
  ['unarchiveWall', 'PUT /api/7/walls/12/unarchive', 'asked for again'],
  ['removeWallFromRecents', 'DELETE /api/1/walls/12/remove_from_recents', 'asked for again'],
  ['deleteWall', 'DELETE /walls/12', 'taken out'],
  // The dialog of this one closes before the lists may lose the board.
  ['leaveWall', 'POST /api/7/wall_collaborators/leave', 'left alone'],
] as const)('%s counts as done once the service agreed', async (name, request, isThen) => {
  const answers: Record<string, unknown> = { [list]: pageOf([12], null), [request]: refusal };
  const { operations, walls, sent } = await openList(answers);
  const refused = { onSuccess: jest.fn(), onError: jest.fn() };
  act(() => operations[name]({ wallId: 12 }, refused));
  await waitFor(() => expect(refused.onError).toHaveBeenCalled());
  expect(refused.onSuccess).not.toHaveBeenCalled();
  // Somebody else may have deleted it, or an earlier answer may have been lost.
  expect(sent).toEqual(isThen === 'left alone' ? [request] : [request, list]);
  await waitFor(() => expect(walls()).toHaveLength(1));

  answers[request] = {};
  sent.length = 0;
  const onSuccess = jest.fn();
  act(() => operations[name]({ wallId: 12 }, { onSuccess }));
  await waitFor(() => expect(onSuccess).toHaveBeenCalled());
  expect(sent).toEqual(isThen === 'asked for again' ? [request, list] : [request]);
  await waitFor(() => expect(walls()).toHaveLength(isThen === 'taken out' ? 0 : 1));
});

it('loads a list that somebody has opened while a board of another one was archived', async () => {
  let answerLate = (_page: object) => {};
  const answers: Record<string, unknown> = {
    [list]: new Promise((resolve) => (answerLate = resolve)),
    'PUT /api/7/walls/12/archive': {},
  };
  const { result, sent } = renderForUser(useOperationsBesideList, answers);
  await waitFor(() => expect(sent).toEqual([list]));
  answers[list] = pageOf([13], null);
  act(() => result.current.archiveWall({ wallId: 12 }));
  await waitFor(() => expect(result.current.walls).toMatchObject([{ id: 13 }]));
  await act(async () => answerLate(pageOf([12, 13], null)));
  expect(result.current.walls).toMatchObject([{ id: 13 }]);
});

describe('a board that leaves a long list', () => {
  const archive = (page: number) =>
    `GET /api/7/walls?filter=archived&page[size]=20&page[number]=${page}`;
  const unarchive = (id: number) => `PUT /api/7/walls/${id}/unarchive`;

  async function openArchive() {
    const answers: Record<string, unknown> = {
      [archive(0)]: pageOf([1, 2], 2),
      [archive(2)]: pageOf([3, 4], 3),
      [archive(3)]: pageOf([5, 6], null),
      [unarchive(1)]: {},
    };
    const useArchive = () => ({
      ...useDashboardWalls({ type: 'user', filter: 'archived' }),
      ...useWallOperations(),
    });
    const { result, sent } = renderForUser(useArchive, answers);
    const ids = () => result.current.walls?.map(({ id }) => id);
    await waitFor(() => expect(ids()).toEqual([1, 2]));
    const scrollOn = () => act(async () => void result.current.fetchNextWallsPage());
    await scrollOn();
    await waitFor(() => expect(ids()).toEqual([1, 2, 3, 4]));
    sent.length = 0;
    const takeOut = (wallId: number) => act(() => result.current.unarchiveWall({ wallId }));
    /** What the service lists without the first board. */
    const moveUp = () =>
      Object.assign(answers, {
        [archive(0)]: pageOf([2, 3], 2),
        [archive(2)]: pageOf([4, 5], 3),
        [archive(3)]: pageOf([6], null),
      });
    return { answers, sent, ids, scrollOn, takeOut, moveUp };
  }

  it('brings the next one into its last page, with which the list goes on', async () => {
    const { sent, ids, scrollOn, takeOut, moveUp } = await openArchive();
    moveUp();
    takeOut(1);
    await waitFor(() => expect(ids()).toEqual([2, 3, 4]));
    await scrollOn();
    await waitFor(() => expect(ids()).toEqual([2, 3, 4, 5]));
    await scrollOn();
    await waitFor(() => expect(ids()).toEqual([2, 3, 4, 5, 6]));
    expect(sent).toEqual([unarchive(1), archive(2), archive(3)]);
  });

  it('leaves no gap when more than a page of them leave in a row', async () => {
    const { answers, ids, scrollOn, takeOut } = await openArchive();
    for (const id of [1, 2, 3]) {
      answers[unarchive(id)] = {};
      takeOut(id);
      await waitFor(() => expect(ids()).not.toContain(id));
    }
    Object.assign(answers, { [archive(0)]: pageOf([4, 5], 2), [archive(2)]: pageOf([6], null) });
    await scrollOn();
    await scrollOn();
    await waitFor(() => expect(ids()).toEqual([4, 5, 6]));
  });

  it.each([
    ['has come', false],
    ['is coming', true],
  ])('leaves no gap before a page that %s while the change was under way', async (_, isLate) => {
    const { answers, ids, scrollOn, takeOut, moveUp } = await openArchive();
    const later = () => {
      let answer = () => {};
      return {
        answer: () => answer(),
        promise: new Promise<void>((resolve) => (answer = resolve)),
      };
    };
    const change = later();
    const page = later();
    answers[unarchive(1)] = change.promise.then(() => ({}));
    takeOut(1);
    moveUp();
    answers[archive(3)] = page.promise.then(() => pageOf([6], null));
    await scrollOn();
    if (!isLate) {
      page.answer();
      await waitFor(() => expect(ids()).toEqual([1, 2, 3, 4, 6]));
    }
    change.answer();
    await waitFor(() => expect(ids()).not.toContain(1));
    page.answer();
    await waitFor(async () => {
      await scrollOn();
      expect(ids()).toEqual([2, 3, 4, 5, 6]);
    });
  });
});

it('brings a new board into the lists, also when nobody has waited for it', async () => {
  const answers = { [list]: pageOf([], null), 'POST /api/7/walls': { id: 12 } };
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
  await waitFor(() => expect(result.current.createWallError).toEqual(new Error(reason)));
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
