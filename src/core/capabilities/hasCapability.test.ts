import { keyValueStore } from '@/platform/keyValueStore';
import { fetchAndActivate } from '../remoteConfig/remoteConfig';
import { bindStore } from '../store/store';
import { Capabilities, type CapabilityName } from './Capabilities';
import { CapabilityOverrideStore } from './CapabilityOverrideStore';
import { hasCapability } from './hasCapability';

const storageKey = '@corkel/main-app:capabilities';
const { setCapability, unsetCapability } = CapabilityOverrideStore.getState();

const signIn = (user: object | null) => bindStore({ getState: () => ({ app: { user } }) } as never);

const namesOn = () =>
  (Object.keys(Capabilities) as CapabilityName[]).filter((name) => hasCapability(name));

async function setGroups(groups: object[]) {
  const values = { test_user_groups: JSON.stringify({ groups }) };
  globalThis.fetch = async () => ({ ok: true, json: async () => values }) as Response;
  await fetchAndActivate();
}

it('turns on what is meant for everyone, and the rest for test users', async () => {
  signIn(null);
  const forEveryone = ['mention-expanded-post', 'appOpenInMap', 'webLogin'];
  expect(namesOn()).toEqual(forEveryone);

  await setGroups([
    { groupId: 'internal', matchers: [{ matchType: 'pattern', pattern: '@corkel\\.test$' }] },
  ]);
  signIn({ id: 7, email: 'ann@corkel.test' });
  expect(namesOn()).toEqual([...forEveryone, 'widePosts']);
  signIn({ id: 8, email: 'ben@riverside.test' });
  expect(namesOn()).toEqual(forEveryone);
});

it('follows an override until it is removed, and stores it', async () => {
  setCapability('webLogin', false);
  setCapability('postDrafts', true);
  expect([hasCapability('webLogin'), hasCapability('postDrafts')]).toEqual([false, true]);
  expect(JSON.parse((await keyValueStore.getItem(storageKey))!)).toEqual({
    state: { capabilities: { webLogin: false, postDrafts: true } },
    version: 2,
  });

  unsetCapability('webLogin');
  expect(hasCapability('webLogin')).toBe(true);
});

it('forgets overrides that another version stored', async () => {
  const stored = { state: { capabilities: { webLogin: false } }, version: 1 };
  await keyValueStore.setItem(storageKey, JSON.stringify(stored));
  await CapabilityOverrideStore.persist.rehydrate();
  expect(hasCapability('webLogin')).toBe(true);
});

it('lets the start parameters count without storing them', async () => {
  jest.resetModules();
  const { startParameters } = await import('@/platform/startParameters');
  startParameters.capabilities = { webLogin: false };
  const { CapabilityOverrideStore: store, overrideOf } = await import('./CapabilityOverrideStore');

  expect(overrideOf(store.getState(), 'webLogin')).toBe(false);
  store.getState().setCapability('webLogin', true);
  expect(overrideOf(store.getState(), 'webLogin')).toBe(true);
});
