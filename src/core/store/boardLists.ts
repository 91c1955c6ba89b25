import type { BoardLists, BoardRecord } from './appState';

// Boards are known by their id, and a list that is missing counts as empty.
const withoutBoard = (boards: BoardRecord[] | null | undefined, id: number) =>
  (boards ?? []).filter((board) => board.id !== id);

const withBoard = (boards: BoardRecord[], board: BoardRecord | undefined) =>
  board && !boards.some(({ id }) => id === board.id) ? [...boards, board] : boards;

function eachOnce(boards: BoardRecord[] | null | undefined) {
  const seen = new Set<number>();
  return (boards ?? []).filter(({ id }) => !seen.has(id) && seen.add(id));
}

const eachList = (
  lists: BoardLists,
  change: (boards: BoardRecord[] | null | undefined) => BoardRecord[],
): BoardLists =>
  Object.fromEntries(Object.entries(lists).map(([name, boards]) => [name, change(boards)]));

export const removeBoard = (lists: BoardLists, id: number) =>
  eachList(lists, (boards) => withoutBoard(boards, id));

export const replaceBoard = (lists: BoardLists, board: BoardRecord) =>
  eachList(lists, (boards) => (boards ?? []).map((old) => (old.id === board.id ? board : old)));

export const mergeLists = (
  lists: BoardLists,
  folders: Record<string, BoardRecord[] | null>,
): BoardLists => ({ ...lists, ...eachList(folders as BoardLists, (boards) => boards ?? []) });

export function addCreatedBoard(lists: BoardLists, board: BoardRecord): BoardLists {
  return { ...lists, made: withBoard(lists.made ?? [], board) };
}

/** Takes the board out of all lists into "archived", which comes last from then on. */
export function moveToArchived(lists: BoardLists, id: number): BoardLists {
  const { archived, ...others } = lists;
  const board = Object.values(others)
    .flatMap((boards) => boards ?? [])
    .find((candidate) => candidate.id === id);
  return { ...removeBoard(others, id), archived: withBoard(eachOnce(archived), board) };
}

/** Takes the board out of "archived" into "made"; both come first from then on. */
export function moveToMade(lists: BoardLists, id: number): BoardLists {
  const { archived, made, ...others } = lists;
  const board = archived?.find((candidate) => candidate.id === id);
  return {
    archived: withoutBoard(archived, id),
    made: withBoard(eachOnce(made), board),
    ...others,
  };
}
