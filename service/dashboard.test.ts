import {
  fetchDashboardSettings,
  fetchLibraries,
  fetchLibraryMemberships,
} from '@/api/accounts/libraries';
import {
  fetchDashboardWalls,
  fetchWallsByFilters,
  type WallFilter,
} from '@/api/boards/dashboardWalls';
import { searchWallsRequest } from '@/api/boards/searchWalls';
import { fetchWallByUrl } from '@/api/boards/wall';
import { fetchWallLayoutSections } from '@/api/boards/wallLayouts';
import {
  archiveWallRequest,
  createWallRequest,
  leaveWallRequest,
  removeWallFromRecentsRequest,
} from '@/api/boards/wallOperations';
import { fetchBookmarks } from '@/api/folders/bookmarks';
import { createNewFolder, fetchFolders } from '@/api/folders/folders';
import { fetchSharedCollections } from '@/api/folders/sharedCollections';
import { fetchFollowers, fetchProfileUserInfo } from '@/api/people/follows';
import { getRefusalReason } from '@/core/refusal';
import type { ApiClient } from '@/core/rest/ApiClient';
import { Follower } from '@/records/Follower';
import { seedUsers } from './data/users';
import { createClientFactory, startTestService } from './startTestService.testing';

const service = startTestService();
const clientOf = createClientFactory(service);

const filter = 'all_walls_viewable_and_visible';

// The app's requests throw an error if the reply lacks a field or contains one of the wrong type.
it('sends every user a dashboard that the app can parse', async () => {
  for (const { id, username, password, tenantId, isSuspended } of seedUsers()) {
    if (!password || tenantId !== 1 || isSuspended) continue;
    const client = await clientOf(username);
    await client.request(fetchLibraries, { filter });
    await client.request(fetchLibraryMemberships, { userId: id });
    await client.request(fetchDashboardSettings);
    await client.request(fetchFolders);
    await client.request(fetchSharedCollections, { userId: id });
    await client.request(fetchProfileUserInfo, { username });
    for (const list of ['all', 'made', 'archived', 'favorites', 'gallery'] as const) {
      await client.request(fetchDashboardWalls, { type: 'user', filter: list });
    }
  }
});

it.each<[string, (client: ApiClient) => Promise<unknown>, unknown]>([
  [
    'a user and a library with the same ID',
    (client) => client.request(fetchSharedCollections, { userId: 7 }),
    [
      { id: 12, type: 'user', name: 'Ann Okafor' },
      { id: 12, type: 'library', name: 'History Department' },
    ],
  ],
  [
    'the boards that a library shares with the user',
    (client) =>
      client.request(fetchDashboardWalls, { type: 'combinedSharedLibrary', targetId: 12 }),
    { walls: [{ title: 'Museum partners' }], pageInfo: { hasNextPage: false, nextPage: null } },
  ],
  [
    'the boards of a folder',
    (client) => client.request(fetchWallsByFilters, { type: 'folder', folderId: 31 }),
    { walls: [{ title: 'Welcome to Year 5' }], pageInfo: { endCursor: null } },
  ],
  [
    'boards from a search',
    (client) => client.request(searchWallsRequest, { query: 'volc' }),
    {
      hits: [{ highlightedTitle: '<em>Volc</em>anoes', builder: { displayName: 'Ada Lindqvist' } }],
    },
  ],
  [
    'a board by its path',
    (client) => client.request(fetchWallByUrl, { url: '/walls/address:ada/volcanoes' }),
    { title: 'Volcanoes', background: { dominantColorAsRgb: expect.any(String) } },
  ],
  [
    'the formats for new boards',
    (client) => client.request(fetchWallLayoutSections),
    { simple: [{ name: 'Wall' }, { groupBy: 'section' }, {}, {}], thumbnail: [{}, {}] },
  ],
  [
    'followers',
    async (client) => (await client.request(fetchFollowers)).map((one) => Follower.parse(one)),
    [{ displayName: 'Ann Okafor' }],
  ],
  [
    'the folders of a board',
    (client) => client.request(fetchBookmarks, { wallId: 101 }),
    [{ folderId: null, userId: 7, wallId: 101 }],
  ],
  [
    'a new board in a library',
    (client) =>
      client.request(createWallRequest, { viz: 'grid', libraryId: 7, groupBy: 'section' }),
    { library_id: 7, namespace: 'science_department', wish_arrangement: { group_by: 'section' } },
  ],
])('returns %s', async (_, sendRequest, reply) => {
  expect(await sendRequest(await clientOf('ada'))).toMatchObject(reply as object);
});

it.each([
  ['an unknown filter', '/api/7/walls?filter=everything', 422],
  ['an unknown order', '/api/7/walls?filter=all&sort=updated_at', 422],
  ['text instead of a number', '/api/7/walls?libraryId=seven', 422],
  ['a filter for shared boards without a user', '/api/7/walls?filter=combined_shared_user', 422],
  ['an unknown library filter', '/api/1/dashboard/libraries?filter=all', 422],
  ['a request for boards with a wrong API version', '/api/5/walls?filter=all', 404],
  ['a request for libraries with a wrong API version', '/api/7/dashboard/libraries', 404],
  ['an unknown folder', '/api/7/bookmarks?wallId=101&folderId=999', 404],
])('refuses %s', async (_, path, status) => {
  const reply = await service.send(path, { as: 'ada' });
  expect(reply.status).toBe(status);
  expect(getRefusalReason(await reply.json())).toEqual(expect.any(String));
});

it.each<[string, (client: ApiClient) => Promise<unknown>]>([
  ['archiving a board', (client) => client.request(archiveWallRequest, { wallId: 101 })],
  [
    'creating a board in a library',
    (client) => client.request(createWallRequest, { viz: 'grid', libraryId: 8 }),
  ],
])('returns an error message to a user without permission for %s', async (_, sendRequest) => {
  expect(getRefusalReason(await sendRequest(await clientOf('mateo')))).toEqual(expect.any(String));
});

it('allows leaving a board that the user has already left', async () => {
  const leaving = (await clientOf('mateo')).request(leaveWallRequest, { wallId: 102 });
  expect(getRefusalReason(await leaving)).toBeUndefined();
});

it('simulates a foreign service whose boards contain only URLs on its own host', async () => {
  const path = '/walls/address:ada/volcanoes';
  const { title, ...board } = await service.fetchJson(path, { host: 'foreign.test' });
  expect(title).toBe('Volcanoes');
  const hosts = JSON.stringify(board).match(/(?<=https:\/\/)[^/"]+/g);
  expect(new Set(hosts)).toEqual(new Set(['foreign.test']));
});

it('explains why a folder name is refused', async () => {
  const ada = await clientOf('ada');
  const made = ada.request(createNewFolder, { name: 'BOOK CLUB' });
  await expect(made).rejects.toThrow('Name has already been taken');
});

it('updates every list when a board is archived or removed from recents', async () => {
  const ada = await clientOf('ada');
  const titles = async (list: WallFilter) =>
    (await ada.request(fetchDashboardWalls, { type: 'user', filter: list })).walls.map(
      ({ title }) => title,
    );
  expect(await titles('combined_recents')).toContain('Volcanoes');
  await ada.request(removeWallFromRecentsRequest, { wallId: 101 });
  expect(await titles('combined_recents')).not.toContain('Volcanoes');
  await ada.request(archiveWallRequest, { wallId: 101 });
  expect(await titles('archived')).toContain('Volcanoes');
});

it('seeds an account with 2,000 boards on request', async () => {
  service.control.reset({ hasManyBoards: true });
  const victor = await clientOf('victor');
  const last = { type: 'user', filter: 'all', pageSize: 100, pageNumber: 20 } as const;
  const { walls, pageInfo } = await victor.request(fetchDashboardWalls, last);
  expect(walls).toHaveLength(100);
  expect(pageInfo.hasNextPage).toBe(false);
});
