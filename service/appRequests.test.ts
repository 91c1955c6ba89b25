import { apis } from '@/api/uncalled/apis';
import { fetchUser, fetchUserProfile } from '@/api/people/session';
import type { ApiClient } from '@/core/rest/ApiClient';
import { rootHost } from './configuration';
import { createClientFactory, registeredApp, startTestService } from './startTestService.testing';

const service = startTestService();
const clientOf = createClientFactory(service);
const { auth, corkel, dashboard, services, settings, support } = apis;

const wallId = 101;
const clientId = registeredApp.client_id;
const account = (email: string, password: string) => ({
  clientId,
  clientSecret: registeredApp.client_secret,
  expiry: Date.now() + 60_000,
  email,
  password,
  tenantId: 1,
});
const anyNumber = expect.any(Number);

type Case = [name: string, sendRequest: (client: ApiClient) => Promise<unknown>, reply: unknown];

it.each<Case>([
  [
    'user',
    (client) => client.request(fetchUser),
    { id: 7, quota: { maxUploadMegabytes: anyNumber } },
  ],
  [
    'profile',
    (client) => client.request(fetchUserProfile, { userId: 12 }),
    { username: 'ann_okafor' },
  ],
  [
    'new account',
    (client) =>
      client.request(auth.signupWithEmailPassword, account('new@corkel.test', 'a-long-1')),
    { credentials: { accessToken: expect.any(String), tokenType: 'bearer' } },
  ],
  [
    'wallpapers',
    (client) => client.request(corkel.fetchWallpapers, { wallpaperGroup: 'gradients' }),
    expect.arrayContaining([expect.objectContaining({ fill: 'cover', effects: [] })]),
  ],
  [
    'map themes',
    (client) => client.request(corkel.fetchMapThemes),
    expect.arrayContaining([expect.objectContaining({ name: 'streets', color_scheme: 'light' })]),
  ],
  [
    'a bookmarked board',
    (client) => client.request(corkel.bookmarkWall, { wallId: 104 }),
    { folderId: null },
  ],
  [
    'a renamed folder',
    (client) => client.request(dashboard.renameFolder, { folderId: 32, name: 'Readers' }),
    { id: 32, name: 'Readers' },
  ],
  ['ping', (client) => client.request(services.ping), { statusCode: 200 }],
  [
    'organisation',
    (client) => client.request(auth.fetchTenantDetails, { subdomain: 'acme', clientId }),
    [{ domainName: 'acme.corkel.test' }],
  ],
  [
    'login methods of an organisation',
    (client) => client.request(auth.fetchTenantLoginMethods, { hostname: 'acme.corkel.test' }),
    {
      data: {
        attributes: {
          loginMethods: [
            { name: 'password' },
            { name: 'google' },
            { name: 'saml_1', displayName: 'Staff login' },
            { name: 'saml_2', displayName: 'Student login' },
          ],
        },
      },
    },
  ],
  [
    'login as another user',
    (client) => client.request(support.logInAsUser, { token: 'support-mateo', clientId }),
    { accessToken: expect.any(String), userId: 21 },
  ],
  [
    'sections',
    (client) => client.request(corkel.fetchWallSections, { wallId: 102 }),
    [{ title: 'Before we go' }, { title: 'At the museum' }, { title: 'Photos' }],
  ],
  [
    'new section',
    (client) => client.request(corkel.createWallSection, { wallId, title: 'Sources' }),
    { id: anyNumber, title: 'Sources' },
  ],
  [
    'contributors',
    (client) => client.request(corkel.fetchContributorIds, { wallId }),
    [7, 21, 22, 23, 24],
  ],
  [
    'a user who is writing on a board',
    (client) => client.request(corkel.reportContributingStatus, { wallId, contributing: true }),
    { data: { id: 7, attributes: { tenantId: 1 } }, meta: { status: 1 } },
  ],
  [
    'search for members',
    (client) => client.request(corkel.searchCollaborators, { query: 'oka' }),
    [{ id: 12, name: 'Ann Okafor' }],
  ],
  ['bookmarks', (client) => client.request(corkel.checkBookmarking, { wallId }), [null]],
  [
    'shared collections',
    (client) => client.request(dashboard.fetchSharedCollections, { userId: 7 }),
    [
      { id: 12, type: 'user' },
      { id: 12, type: 'library' },
    ],
  ],
  [
    'permissions',
    (client) => client.request(dashboard.fetchUserPermissions, { userId: 7 }),
    { canMakeWalls: true, defaultWallPrivacy: { type: 'secret' } },
  ],
  [
    'link to a board',
    (client) => client.request(services.fetchLink, { url: `https://${rootHost}/ada/volcanoes` }),
    { id: 42, attributes: { title: 'Volcanoes', previewImage: { entropy: anyNumber } } },
  ],
])('sends a reply that the app can parse: %s', async (_, sendRequest, reply) => {
  expect(await sendRequest(await clientOf('ada'))).toMatchObject(reply as object);
});

it.each([
  ['a board that the user can open', 'ada/volcanoes', { type: 'success', wall: { id: wallId } }],
  ['an archived board', 'ada/autumn_assembly', { type: 'success', wall: { is_archived: true } }],
  [
    'a private board',
    'ann_okafor/report_card_drafts',
    { type: 'restricted', data: { private: true, wall: { builder: { name: 'Ann Okafor' } } } },
  ],
  [
    'a board with a password',
    'ann_okafor/quiz_answers',
    { type: 'restricted', data: { password: true } },
  ],
  ['a missing board', 'ada/nothing', { type: 'failure', data: { error: expect.any(String) } }],
])('looks up a board by its address: %s', async (_, address, found) => {
  const [namespace = '', name = ''] = address.split('/');
  const ada = await clientOf('ada');
  expect(await ada.request(corkel.fetchWall, { namespace, name })).toMatchObject(found);
});

it('does not list a deleted board', async () => {
  const listed = async () =>
    (await service.fetchJson('/api/7/walls?filter=all', { as: 'ada' })).data.map(
      ({ id }: any) => id,
    );
  expect(await listed()).toContain(String(wallId));
  await (await clientOf('ada')).request(dashboard.deleteCorkel, { corkelId: wallId });
  expect(await listed()).not.toContain(String(wallId));
});

it('saves changes to a board from its owner, but not from other users', async () => {
  const ada = await clientOf('ada');
  const address = { namespace: 'ada', name: 'volcanoes' };
  const found = await ada.request(corkel.fetchWall, address);
  if (found.type !== 'success') throw new Error(`The board is ${found.type}`);
  const wall = { ...found.wall, title: 'Mountains of fire' };

  const mateo = await clientOf('mateo');
  const refused = await mateo.request(corkel.updateWall, { wallId, wall });
  expect(corkel.updateWall.isFailureReply(refused)).toBe(true);

  await ada.request(corkel.updateWall, { wallId, wall });
  expect(await ada.request(corkel.fetchWall, address)).toMatchObject({
    wall: { title: wall.title },
  });
});

it('saves the password and the members that the app sends', async () => {
  const ada = await clientOf('ada');
  const before = await ada.request(corkel.fetchWallAccess, { wallId });
  if ('errors' in before) throw new Error('The settings were refused');
  const privacy = { type: 'passwordProtected', password: 'lava' } as const;
  const collaborators = before.collaborators.slice(0, 1);
  await ada.request(corkel.updateWallAccess, { wallId, updates: { privacy, collaborators } });
  const after = await ada.request(corkel.fetchWallAccess, { wallId });
  expect(after).toEqual({ ...before, privacy, collaborators });
});

it('explains refused requests with errors that the app can parse', async () => {
  const ada = await clientOf('ada');
  expect(await ada.request(settings.updateUserInfo, { avatar: '' })).toHaveProperty('status');
  const emptyForm = { clientId, name: '', email: '', message: '', contactReason: 'others' };
  expect(await ada.request(support.submitContactForm, emptyForm)).toHaveProperty('error');
  const wrongPassword = await ada.request(auth.logInWithEmailPassword, account('ada', 'no'));
  expect(wrongPassword).toHaveProperty('errorCode', 'WRONG_PASSWORD');
  const refusedDeletion = await ada.request(dashboard.deleteCorkel, { corkelId: 149 });
  expect(refusedDeletion).toMatchObject({ errors: [{ status: '403' }] });
  const missingSettings = await ada.request(corkel.fetchWallAccess, { wallId: 1 });
  expect(missingSettings).toMatchObject({ errors: [{ status: '404' }] });
});
