import { act, waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '../renderHookForUser.testing';
import { folderComparator } from './folderComparator';
import { useBookmarks } from './useBookmarks';
import { useFolders } from './useFolders';

const bookClub = { id: 32, name: 'Book club', wallIds: [12] };
const listOf = (...folders: object[]) => ({ data: folders.map((attributes) => ({ attributes })) });
const list = 'GET /api/7/folders';

async function openFolders(replies: Record<string, unknown>) {
  const { result, sent } = renderHookForUser(useFolders, { [list]: listOf(bookClub), ...replies });
  await waitFor(() => expect(result.current.folders.get(32)).toEqual(bookClub));
  sent.length = 0;
  const outcome = { onSuccess: jest.fn(), onError: jest.fn() };
  return { folders: result.current, sent, outcome };
}

it('refetches the folders after a change', async () => {
  const { folders, sent, outcome } = await openFolders({ 'DELETE /api/folders/32': bookClub });
  act(() => folders.deleteFolder({ folderId: 32 }, outcome));
  await waitFor(() => expect(outcome.onSuccess).toHaveBeenCalled());
  expect(sent).toEqual(['DELETE /api/folders/32', list]);
});

type Folders = ReturnType<typeof useFolders>;
type Outcome = { onSuccess: () => void; onError: () => void };

it.each<[string, (folders: Folders, outcome: Outcome) => void, string]>([
  [
    'creating a folder',
    ({ createFolder }, outcome) => createFolder({ folderName: 'Book club' }, outcome),
    'Name has already been taken',
  ],
  [
    'renaming a folder',
    ({ renameFolder }, outcome) => renameFolder({ folderId: 32, name: 'Trips' }, outcome),
    'Name has already been taken',
  ],
  [
    'deleting a folder',
    ({ deleteFolder }, outcome) => deleteFolder({ folderId: 32 }, outcome),
    'This folder does not exist.',
  ],
])('returns why %s is refused, and refetches the folders', async (_, change, message) => {
  const { folders, sent, outcome } = await openFolders({
    'POST /api/folders': { name: 'Name has already been taken' },
    'PUT /api/folders/32': { name: 'Name has already been taken' },
    'DELETE /api/folders/32': { errors: [{ title: 'Not found', detail: message }] },
  });
  act(() => change(folders, outcome));
  await waitFor(() => expect(outcome.onError).toHaveBeenCalled());
  expect(outcome.onError.mock.calls[0][0]).toHaveProperty('message', message);
  expect(outcome.onSuccess).not.toHaveBeenCalled();
  expect(sent).toEqual([expect.any(String), list]);
});

it('adds a board to folders and removes it, with null as the ID of Favorites', async () => {
  const bookmark = (folderId: number | null) => ({ folderId, userId: 7, wallId: 12 });
  const { result, sent } = renderHookForUser(() => useBookmarks({ wallId: 12 }), {
    'GET /api/7/bookmarks': listOf(bookmark(null), bookmark(32)),
    'POST /api/7/bookmarks': { data: { attributes: bookmark(33) } },
    'DELETE /api/7/bookmarks': { data: { attributes: bookmark(null) } },
  });
  await waitFor(() => expect(result.current.bookmarkedFolders).toEqual([null, 32]));

  sent.length = 0;
  act(() => {
    result.current.toggleBookmarkWall(null);
    result.current.toggleBookmarkWall(32);
    result.current.toggleBookmarkWall(33);
  });
  await waitFor(() => expect(sent).toContain('GET /api/7/bookmarks?wallId=12'));
  expect(sent.slice(0, 3)).toEqual([
    'DELETE /api/7/bookmarks?wallId=12',
    'DELETE /api/7/bookmarks?wallId=12&folderId=32',
    'POST /api/7/bookmarks?wallId=12&folderId=33',
  ]);
});

it('ignores case when sorting folders', () => {
  const names = ['Élan', 'Banana', 'apple', 'elan'].map((name) => ({ ...bookClub, name }));
  expect(names.sort(folderComparator).map(({ name }) => name)).toEqual([
    'apple',
    'Banana',
    'elan',
    'Élan',
  ]);
  const [a, b] = [
    { ...bookClub, name: 'Apple' },
    { ...bookClub, name: 'apple' },
  ];
  expect(folderComparator(a, b)).toBe(0);
});
