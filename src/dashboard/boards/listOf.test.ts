/*
 * Checks `listOf` with a table in which each row holds a folder, the active namespace and the list
 * expected for them.
 */
import { listOf } from './listOf';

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
] as const)('%j of %s', (folderId, namespace, expected) => {
  // The row with 'library:' expects undefined, as no number follows the colon.
  expect(listOf(folderId, namespace)).toEqual(expected);
});
