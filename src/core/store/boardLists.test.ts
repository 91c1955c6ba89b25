import type { BoardLists } from './appSlice';
import {
  addCreatedBoard,
  mergeLists,
  archiveBoard,
  unarchiveBoard,
  replaceBoard,
} from './boardLists';

const boards = (...ids: number[]) => ids.map((id) => ({ id }));
const lists: BoardLists = { recent: boards(1, 2), made: boards(2, 3), archived: boards(9) };
const ids = (result: BoardLists) =>
  Object.entries(result).map(([name, list]) => [name, ...list.map((board) => board.id)]);

it.each([
  [
    'archives a board only once if two lists contain it',
    archiveBoard(lists, 2),
    'recent 1, made 3, archived 9 2',
  ],
  [
    'archives nothing for an unknown ID',
    archiveBoard(lists, 7),
    'recent 1 2, made 2 3, archived 9',
  ],
  [
    'keeps the order of a list that contains a board twice',
    archiveBoard({ archived: boards(8, 9, 8) }, 7),
    'archived 8 9',
  ],
  ['restores an archived board', unarchiveBoard(lists, 9), 'archived, made 2 3 9, recent 1 2'],
  [
    'keeps the lists that a response with folders does not contain',
    mergeLists(lists, { made: null, new: boards(4) }),
    'recent 1 2, made, archived 9, new 4',
  ],
])('%s', (_, result, expected) => {
  expect(
    ids(result)
      .map((row) => row.join(' '))
      .join(', '),
  ).toBe(expected);
});

it('keeps the older copy of a board that is already archived', () => {
  const older = { id: 2, title: 'older' };
  expect(archiveBoard({ ...lists, archived: [older] }, 2).archived).toEqual([older]);
});

it('does not replace an existing board with a created one that has the same ID', () => {
  expect(addCreatedBoard(lists, { id: 3, title: 'newer' }).made).toEqual(lists.made);
});

it('updates a board in every list that contains it', () => {
  const renamed = { id: 2, title: 'Field trip' };
  const result = replaceBoard(lists, renamed);
  expect([result.recent?.[1], result.made?.[0]]).toEqual([renamed, renamed]);
});
