import type { BoardLists, BoardRecord } from './appSlice';

const withoutBoard = (boards: BoardRecord[] | null | undefined, id: number) =>
  (boards ?? []).filter((board) => board.id !== id);

const withBoard = (boards: BoardRecord[], board: BoardRecord | undefined) =>
  board && !boards.some(({ id }) => id === board.id) ? [...boards, board] : boards;

function removeDuplicates(boards: BoardRecord[] | null | undefined) {
  const seen = new Set<number>();
  return (boards ?? []).filter(({ id }) => !seen.has(id) && seen.add(id));
}

const mapLists = (
  lists: BoardLists,
  change: (boards: BoardRecord[] | null | undefined) => BoardRecord[],
): BoardLists =>
  Object.fromEntries(Object.entries(lists).map(([name, boards]) => [name, change(boards)]));

export const removeBoard = (lists: BoardLists, id: number) =>
  mapLists(lists, (boards) => withoutBoard(boards, id));

export const replaceBoard = (lists: BoardLists, board: BoardRecord) =>
  mapLists(lists, (boards) => (boards ?? []).map((old) => (old.id === board.id ? board : old)));

export const mergeLists = (
  lists: BoardLists,
  folders: Record<string, BoardRecord[] | null>,
): BoardLists => ({ ...lists, ...mapLists(folders as BoardLists, (boards) => boards ?? []) });

export function addCreatedBoard(lists: BoardLists, board: BoardRecord): BoardLists {
  return { ...lists, made: withBoard(lists.made ?? [], board) };
}

/** Moves a board from all other lists to "archived", and puts that list last. */
export function archiveBoard(lists: BoardLists, id: number): BoardLists {
  const { archived, ...others } = lists;
  const board = Object.values(others)
    .flatMap((boards) => boards ?? [])
    .find((candidate) => candidate.id === id);
  return { ...removeBoard(others, id), archived: withBoard(removeDuplicates(archived), board) };
}

/** Moves a board from "archived" to "made", and puts these two lists first. */
export function unarchiveBoard(lists: BoardLists, id: number): BoardLists {
  const { archived, made, ...others } = lists;
  const board = archived?.find((candidate) => candidate.id === id);
  return {
    archived: withoutBoard(archived, id),
    made: withBoard(removeDuplicates(made), board),
    ...others,
  };
}
