import { getWallsParams } from './getWallsParams';

it.each([
  [{ type: 'default', value: 'archived' }, 'user:7', { type: 'user', filter: 'archived' }],
  [{ type: 'default', value: 'all' }, null, { type: 'user', filter: 'all' }],
  [
    { type: 'default', value: 'all' },
    'library:7',
    { type: 'library', libraryId: 7, filter: 'all' },
  ],
  [{ type: 'default', value: 'all' }, 'library:', undefined],
  [{ type: 'gallery', value: 'map' }, 'library:7', { type: 'user', filter: 'gallery' }],
  [{ type: 'custom', value: 31 }, 'library:7', { type: 'folder', targetId: 31 }],
  [
    { type: 'combinedSharedLibrary', value: 7 },
    'user:7',
    { type: 'combinedSharedLibrary', targetId: 7 },
  ],
] as const)(
  'returns the list parameters for the folder %j of the account %s',
  (folderId, namespace, expected) => {
    expect(getWallsParams(folderId, namespace)).toEqual(expected);
  },
);
