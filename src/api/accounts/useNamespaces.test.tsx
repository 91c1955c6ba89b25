import { act, waitFor } from '@testing-library/react-native';
import { ConnectionConfigStore } from '@/core/connection/connectionConfig';
import { aUser } from '@/records/records.testing';
import { renderHookForUser } from '../renderHookForUser.testing';
import { getNamespaceId } from './namespaceIds';
import { useGlobalFolder } from './useGlobalFolder';
import { useNamespaces } from './useNamespaces';

const science = {
  id: 7,
  ownerId: 7,
  libraryType: 'team',
  name: 'Science',
  slug: 'science',
  avatar: '',
  libraryAccess: { canViewGallery: true, canMakeWalls: false },
};
const membership = {
  id: 1,
  libraryId: 7,
  userId: 7,
  role: 'maker',
  status: 'added',
  updatedAt: '',
  createdAt: '',
  user: {},
};
const replies = {
  'GET /api/1/dashboard/libraries': { data: [{ attributes: science }] },
  'GET /api/1/users/7/libraries/memberships': { data: [{ attributes: membership }] },
};

const { setTenant } = ConnectionConfigStore.getState();
afterEach(() => act(() => setTenant(null)));

it('distinguishes a user from a library with the same ID', async () => {
  const { result } = renderHookForUser(useNamespaces, replies);
  await waitFor(() => expect(result.current.namespaces[1]?.libraryRole).toBe('maker'));

  expect(result.current.namespaces).toMatchObject([
    { id: 7, name: 'Ms Maple', canMakeWalls: true },
    { id: 7, name: 'Science', canMakeWalls: false },
  ]);
  expect(result.current.namespaces.map(getNamespaceId)).toEqual(['user:7', 'library:7']);
});

// Every list of accounts shows this name, for example when the user remakes a board.
it('returns the slug as the name of a library without a name', async () => {
  const { result } = renderHookForUser(useNamespaces, {
    ...replies,
    'GET /api/1/dashboard/libraries': { data: [{ attributes: { ...science, name: '' } }] },
  });
  await waitFor(() => expect(result.current.namespaces[1]?.name).toBe('science'));
});

// Effects that select an account depend on this list. If it changed, they would override the user's choice.
it('returns the same list object when a refetch returns equal data', async () => {
  const { result, sent } = renderHookForUser(useNamespaces, replies);
  await waitFor(() => expect(result.current.namespaces[1]?.libraryRole).toBe('maker'));
  const { namespaces } = result.current;

  sent.length = 0;
  await act(async () => void (await result.current.refetchNamespaces()));
  expect(sent).toHaveLength(1);
  expect(result.current.namespaces).toBe(namespaces);
});

it('does not request libraries for a member of an organisation', async () => {
  const user = aUser({ tenant_type: 'school' });
  const { result, sent } = renderHookForUser(useNamespaces, replies, user);
  await waitFor(() => expect(result.current.namespaces).toHaveLength(1));
  await act(async () => void (await result.current.refetchNamespaces()));
  expect(sent).toEqual(['GET /api/1/users/7/libraries/memberships']);
});

const all = ['combined_recents', 'bookmarks', 'combined_shared', 'gallery'];
const withoutGallery = { ...science, libraryAccess: { canViewGallery: false, canMakeWalls: true } };
const tenant = { id: 5, domainName: 'acme.corkel.test' };

it.each([
  ['on the main site', null, science, true, all],
  [
    'on the main site if it was selected like an organisation',
    { ...tenant, isNative: true },
    science,
    true,
    all,
  ],
  ['with a library that hides the gallery', null, withoutGallery, true, all.slice(0, 3)],
  ['in an organisation', tenant, science, true, ['combined_recents', 'bookmarks', 'gallery']],
  ['in an organisation that hides the gallery', tenant, science, false, all.slice(0, 2)],
])(
  'shows only the available global folders %s',
  async (_, selected, library, canViewGallery, shown) => {
    setTenant(selected);
    const { result } = renderHookForUser(useGlobalFolder, {
      'GET /api/1/dashboard/libraries': { data: [{ attributes: library }] },
      'GET /api/7/users/7/permissions': {
        data: { attributes: { permissions: { canViewGallery } } },
      },
    });
    await waitFor(() => expect([...result.current.globalFolders.keys()]).toEqual(shown));
  },
);
