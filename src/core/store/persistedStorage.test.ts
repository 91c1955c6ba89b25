import { keyValueStore } from '@/platform/keyValueStore';
import { record } from '@/records/readers';
import { storeSeenLists } from '../seenLists';
import { persistedStorage } from './persistedStorage';

it.each([
  ['a choice', () => persistedStorage(record({})).setItem('choice', { state: {}, version: 1 })],
  ['the lists of the dashboard', () => storeSeenLists(7, [])],
])('goes on without %s when the device is full', async (_, store) => {
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('database or disk is full'));
  await expect(store()).resolves.toBeUndefined();
});
