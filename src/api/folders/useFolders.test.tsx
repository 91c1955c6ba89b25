import { act, waitFor } from '@testing-library/react-native';
import { renderForUser } from '../renderForUser';
import { folderComparator } from './folderComparator';
import { useBookmarks } from './useBookmarks';
import { useFolders } from './useFolders';

const bookClub = { id: 32, name: 'Book club', wallIds: [12] };
const listOf = (...folders: object[]) => ({ data: folders.map((attributes) => ({ attributes })) });
const list = 'GET /api/7/folders';

async function openFolders(answers: Record<string, unknown>) {
  const { result, sent } = renderForUser(useFolders, { [list]: listOf(bookClub), ...answers });
  await waitFor(() => expect(result.current.folders.get(32)).toEqual(bookClub));
  sent.length = 0;
  const outcome = { onSuccess: jest.fn(), onError: jest.fn() };
  return { folders: result.current, sent, outcome };
}

it('lists the folders anew after a change', async () => {
  const { folders, sent, outcome } = await openFolders({ 'DELETE /api/folders/32': bookClub });
  act(() => folders.deleteFolder({ folderId: 32 }, outcome));
  await waitFor(() => expect(outcome.onSuccess).toHaveBeenCalled());
  expect(sent).toEqual(['DELETE /api/folders/32', list]);
});

type Folders = ReturnType<typeof useFolders>;
type Outcome = { onSuccess: () => void; onError: () => void };

it.each<[string, (folders: Folders, outcome: Outcome) => void, string]>([
  [
    'a new name that is taken',
    ({ createFolder }, outcome) => createFolder({ folderName: 'Book club' }, outcome),
    'The name has already been taken.',
  ],
  [
    'another name that is taken',
    ({ renameFolder }, outcome) => renameFolder({ folderId: 32, name: 'Trips' }, outcome),
    'The name has already been taken.',
  ],
  [
    'a folder that cannot go',
    ({ deleteFolder }, outcome) => deleteFolder({ folderId: 32 }, outcome),
    'This folder does not exist.',
  ],
])('tells why %s is refused, and how the folders are now', async (_, change, message) => {
  const { folders, sent, outcome } = await openFolders({
    'POST /api/folders': { name: 'has already been taken' },
    'PUT /api/folders/32': { name: 'has already been taken' },
    'DELETE /api/folders/32': { errors: [{ title: 'Not found', detail: message }] },
  });
  act(() => change(folders, outcome));
  await waitFor(() => expect(outcome.onError).toHaveBeenCalled());
  expect(outcome.onError.mock.calls[0][0]).toHaveProperty('message', message);
  expect(outcome.onSuccess).not.toHaveBeenCalled();
  expect(sent).toEqual([expect.any(String), list]);
});

it('puts a board into folders and takes it out, the favorites being the folder without an id', async () => {
  const bookmark = (folderId: number | null) => ({ folderId, userId: 7, wallId: 12 });
  const { result, sent } = renderForUser(() => useBookmarks({ wallId: 12 }), {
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

it('sorts folders whatever their case', () => {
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
