import { ApiClient } from '@/core/rest/ApiClient';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { aWall } from '@/records/records.testing';
import { apis } from './apis';
import { isSuccessfulRequestOauthTokenReply } from '../signIn/oauthToken';
import {
  isSuccessfulLoginWithEmailPasswordReply,
  isSuccessfulSignupWithEmailPasswordReply,
} from '../signIn/passwordSignIn';
import { fetchUser, fetchUserProfile } from '../people/session';

const { auth, corkel, dashboard, services, settings, support } = apis;

const client = new ApiClient('corkel.test', {
  apiVersion: 8,
  injectedHeaders: { Authorization: 'Bearer stored' },
});

const run = (request: RestRequestData<any, any>, props: unknown, reply: unknown): Promise<any> => {
  globalThis.fetch = jest.fn(async () => Response.json(reply));
  return client.request(request, props);
};

/** Returns what the service receives: the method and URL, the `Authorization` header and the body. */
async function sent(request: RestRequestData<any, any>, props?: unknown) {
  await run(request, props, {}).catch(() => {}); // some requests can't parse the empty reply
  const [url, { method, headers, body }] = jest.mocked(fetch).mock.lastCall as [string, any];
  return {
    line: `${method} ${url.replace('https://corkel.test', '')}`,
    authorization: headers.get('Authorization'),
    body: typeof body === 'string' ? JSON.parse(body) : body,
  };
}

const account = {
  clientId: 'id',
  clientSecret: 's',
  expiry: 1,
  email: 'a',
  password: 'p',
  tenantId: 1,
};

it.each([
  [
    'GET /api/auth/app_login?email_or_username=maple',
    auth.fetchAuthServices,
    { emailOrUsername: 'maple' },
  ],
  [
    'GET /api/tenants?subdomain=maple&client_id=id',
    auth.fetchTenantDetails,
    { subdomain: 'maple', clientId: 'id' },
  ],
  ['GET /api/auth/app_login', auth.fetchTenantLoginMethods, {}],
  [
    'GET https://maple.corkel.test/api/auth/app_login',
    auth.fetchTenantLoginMethods,
    { hostname: 'maple.corkel.test' },
  ],
  ['POST /api/auth/app_login', auth.logInWithEmailPassword, account],
  ['POST /api/auth/app_signup', auth.signupWithEmailPassword, account],
  ['POST /auth/mobile_login_as_user', support.logInAsUser, { token: 't', clientId: 'id' }],
])("%s is sent without the user's token", async (line, request, props) => {
  expect(await sent(request, props)).toMatchObject({ line, authorization: null });
});

it.each([
  ['GET /api/8/tenants/5?client_id=id', auth.fetchTenantById, { tenantId: 5, clientId: 'id' }],
  ['GET /api/7/users/5', fetchUserProfile, { userId: 5 }],
  ['GET /api/8/links?url=https%3A%2F%2Fa.test%2F', services.fetchLink, { url: 'https://a.test/' }],
  [
    'GET /tavermund/search/images?q=heron',
    services.searchTavermund,
    { contentType: 'image', query: 'heron', filter: '' },
  ],
  [
    'GET /tavermund/search/gif?q=heron&filter=b',
    services.searchTavermund,
    { contentType: 'gif', query: 'heron', filter: 'b' },
  ],
  [
    'GET /api/8/libraries/combined_shared/collections?userId=7',
    dashboard.fetchSharedCollections,
    { userId: 7 },
  ],
  ['DELETE /api/folders/12', dashboard.deleteFolder, { folderId: 12 }],
  [
    'GET /walls/address:ms_maple/field%2F..%2Ftrip',
    corkel.fetchWall,
    { namespace: 'ms_maple', name: 'field/../trip', hostname: '' },
  ],
  [
    'GET https://boards.corkel.test/walls/address:ms_maple/trip',
    corkel.fetchWall,
    { namespace: 'ms_maple', name: 'trip', hostname: 'boards.corkel.test' },
  ],
  ['GET /api/8/wall_sections?wall_id=12', corkel.fetchWallSections, { wallId: 12 }],
  ['POST /api/8/bookmarks?wallId=5', corkel.bookmarkWall, { wallId: 5 }],
  [
    'DELETE /api/8/bookmarks?wallId=5&folderId=9',
    corkel.unbookmarkWall,
    { wallId: 5, folderId: 9 },
  ],
  ['DELETE /comments/7', corkel.deleteWishComment, { commentId: 7 }],
  ['GET /search/collaborators?q=rosa&limit=5', corkel.searchCollaborators, { query: 'rosa' }],
  [
    'GET /search/collaborators?q=rosa&limit=3',
    corkel.searchCollaborators,
    { query: 'rosa', limit: 3 },
  ],
  [
    'GET https://api.corkel.test/api/8/backgrounds/patterns',
    corkel.fetchWallpapers,
    { wallpaperGroup: 'patterns' },
  ],
  ['GET https://api.corkel.test/api/8/themes/map', corkel.fetchMapThemes, undefined],
])('sends %s', async (line, request, props) => {
  expect(await sent(request, props)).toEqual({ line, authorization: 'Bearer stored' });
});

it.each([
  [
    'POST /auth/apple/exchange/signup',
    { auth_type: 'signup', id_token: 'i', tenant_id: 1 },
    auth.exchangeAppleToken,
    { authType: 'signup', idToken: 'i', firstName: undefined, tenantId: 1 },
  ],
  [
    'PUT /api/device_tokens',
    { token: 't', is_active: false },
    auth.deregisterNotificationToken,
    { token: 't' },
  ],
  [
    'PATCH /api/8/dashboard_settings/user',
    { data: { attributes: { avatar: 'a' } } },
    settings.updateUserInfo,
    { avatar: 'a' },
  ],
  [
    'POST /api/contact-us/mail',
    { client_id: 'id', selected: 'others' },
    support.submitContactForm,
    { clientId: 'id', contactReason: 'others' },
  ],
  [
    'PUT /api/folders/12',
    { folderId: 12, name: 'Trips' },
    dashboard.renameFolder,
    { folderId: 12, name: 'Trips' },
  ],
  ['PATCH /api/8/comments/7', { body: 'b' }, corkel.updateWishComment, { commentId: 7, body: 'b' }],
  [
    'POST /privacy_policies/5/reinvite',
    { invite_user_id: 7 },
    corkel.resendCollaborationInvite,
    { privacyPolicyId: 5, userId: 7 },
  ],
  [
    'PUT /api/8/contributing_status',
    { wall_id: 12, status: 0 },
    corkel.reportContributingStatus,
    { wallId: 12, contributing: false },
  ],
  [
    'PATCH /api/8/walls/12/access_settings',
    { data: { attributes: { collaborators: [{ email: 'a', right: 'read' }] } } },
    corkel.updateWallAccess,
    { wallId: 12, updates: { collaborators: [{ email: 'a', permission: 'read' }] } },
  ],
  [
    'PATCH /api/8/walls/12/access_settings',
    { data: { attributes: { right: 'read', privacyType: 'public', password: null } } },
    corkel.updateWallAccess,
    { wallId: 12, updates: { privacy: { type: 'public' }, permission: 'read' } },
  ],
])('sends %s with the body %j', async (line, body, request, props) => {
  expect(await sent(request, props)).toMatchObject({ line });
  expect((await sent(request, props)).body).toEqual(body);
});

const refusal = { status: '403', title: 'Forbidden', detail: 'No.' };

it.each([
  ['reports an unknown board as a failure', { error: 'Not found', private: true }, 'failure'],
  ['reports a private board as restricted', { private: true, message: 'Private' }, 'restricted'],
  [
    'reports a board with a password as restricted',
    { password: true, message: 'Password' },
    'restricted',
  ],
  [
    'reports a board that the user may not open as restricted',
    { message: 'Unauthorized' },
    'restricted',
  ],
  ['returns a board whose "private" is not a boolean', { private: 'true' }, 'success'],
  ['returns a board without restrictions', aWall(), 'success'],
])('fetchWall %s', async (_, reply, type) => {
  const props = { namespace: 'ms_maple', name: 'trip' };

  expect(await run(corkel.fetchWall, props, reply)).toEqual({
    type,
    [type === 'success' ? 'wall' : 'data']: reply,
  });
});

it.each([
  [{ errors: [refusal], data: [] }, refusal],
  [{ errors: [] }, undefined],
  [
    { errors: null, data: [{ attributes: { folderId: 3 } }, { attributes: { folderId: null } }] },
    [3, null],
  ],
])("reads a board's folders from %j", async (reply, folders) => {
  expect(await run(corkel.checkBookmarking, { wallId: 5 }, reply)).toEqual(folders);
});

it('parses the access settings of a board', async () => {
  const { isFailureReply } = corkel.fetchWallAccess;
  const attributes = {
    wallId: 12,
    privacyType: 'password_protected',
    password: null,
    right: 'write',
    collaborators: [{ id: 7, right: 'edit' }],
  };

  const access = await run(
    corkel.fetchWallAccess,
    { wallId: 12 },
    { errors: [], data: { attributes } },
  );
  expect(access).toEqual({
    wallId: 12,
    privacy: { type: 'passwordProtected', password: '' },
    permission: 'write',
    collaborators: [{ id: 7, permission: 'edit' }],
  });
  expect(isFailureReply(access)).toBe(false);
  expect(
    isFailureReply(await run(corkel.fetchWallAccess, { wallId: 12 }, { errors: [refusal] })),
  ).toBe(true);
});

it('parses an ID that the service sends as a string', async () => {
  const data = {
    id: '42',
    attributes: { provider_image: { entropy: '3.5', tone_name: 'dark' }, preview_image: null },
  };

  expect(await run(services.fetchLink, { url: 'a' }, { data })).toEqual({
    id: 42,
    attributes: { providerImage: { entropy: 3.5, toneName: 'dark' }, previewImage: null },
  });
  expect(await run(corkel.reportContributingStatus, {}, { data: { id: '42' } })).toEqual({
    data: { id: 42 },
  });
});

it('requests a token with a form, and parses its creation date', async () => {
  const props = { clientId: 'id', oauthCode: 'c', grantType: 'authorization_code' };

  const { body } = await sent(auth.requestOauthToken, props);
  expect(body).toBeInstanceOf(FormData);
  expect(await run(auth.requestOauthToken, props, { access_token: null, created_at: 0 })).toEqual({
    accessToken: null,
  });
  expect(await run(auth.requestOauthToken, props, { created_at: 1 })).toEqual({
    createdAt: new Date(1),
  });
});

it.each([
  [{ accessToken: null }, true, isSuccessfulRequestOauthTokenReply],
  [{ error: 'invalid_grant' }, false, isSuccessfulRequestOauthTokenReply],
  [{ error: 'No', errorCode: 'WRONG_PASSWORD' }, false, isSuccessfulLoginWithEmailPasswordReply],
  [{ credentials: { accessToken: 't' } }, true, isSuccessfulSignupWithEmailPasswordReply],
  [{ credentials: {} }, false, isSuccessfulSignupWithEmailPasswordReply],
  [{ credentials: null }, false, isSuccessfulSignupWithEmailPasswordReply],
  ['Too many requests', false, isSuccessfulSignupWithEmailPasswordReply],
])('returns whether the reply %j is a success: %s', (reply, expected, isSuccessful) => {
  expect(isSuccessful(reply)).toBe(expected);
});

it.each([
  [undefined, 'Bearer stored'],
  [{ authToken: '' }, 'Bearer stored'],
  [{ authToken: 'other' }, 'Bearer other'],
])('given the options %j, requests the session with "%s"', async (props, authorization) => {
  expect(await sent(fetchUser, props)).toMatchObject({ line: 'GET /session', authorization });
});

it('throws when the service refuses to return the user', async () => {
  await expect(run(fetchUser, undefined, { error: 'Unauthorized' })).rejects.toThrow();
});
