import { keyValueStore } from '@/platform/keyValueStore';
import { updateRemoteConfig } from '../remoteConfig/remoteConfig';
import { bindStore } from '../store/store';
import { Capabilities, type CapabilityName } from './Capabilities';
import { CapabilityOverrideStore } from './CapabilityOverrideStore';
import { hasCapability } from './hasCapability';

const storageKey = '@corkel/main-app:capabilities';
const { setCapability, unsetCapability } = CapabilityOverrideStore.getState();

const signIn = (user: object | null) => bindStore({ getState: () => ({ app: { user } }) } as never);

const getEnabledNames = () =>
  (Object.keys(Capabilities) as CapabilityName[]).filter((name) => hasCapability(name));

async function setGroups(groups: object[]) {
  const values = { test_user_groups: JSON.stringify({ groups }) };
  globalThis.fetch = async () => ({ ok: true, json: async () => values }) as Response;
  await updateRemoteConfig();
}

it('turns on some flags for all users and others only for test users', async () => {
  signIn(null);
  const forEveryone = ['mention-expanded-post', 'appOpenInMap', 'webLogin'];
  expect(getEnabledNames()).toEqual(forEveryone);

  await setGroups([
    { groupId: 'internal', matchers: [{ matchType: 'pattern', pattern: '@corkel\\.test$' }] },
  ]);
  signIn({ id: 7, email: 'ann@corkel.test' });
  expect(getEnabledNames()).toEqual([...forEveryone, 'widePosts']);
  signIn({ id: 8, email: 'ben@riverside.test' });
  expect(getEnabledNames()).toEqual(forEveryone);
});

it('applies and stores an override until it is removed', async () => {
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

it('discards overrides stored by an older version', async () => {
  const stored = { state: { capabilities: { webLogin: false } }, version: 1 };
  await keyValueStore.setItem(storageKey, JSON.stringify(stored));
  await CapabilityOverrideStore.persist.rehydrate();
  expect(hasCapability('webLogin')).toBe(true);
});

it('applies capabilities from the start parameters without storing them', async () => {
  jest.resetModules();
  const { startParameters } = await import('@/platform/startParameters');
  startParameters.capabilities = { webLogin: false };
  const { CapabilityOverrideStore: store, overrideOf } = await import('./CapabilityOverrideStore');

  expect(overrideOf(store.getState(), 'webLogin')).toBe(false);
  store.getState().setCapability('webLogin', true);
  expect(overrideOf(store.getState(), 'webLogin')).toBe(true);
});
