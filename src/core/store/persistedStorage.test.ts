import { keyValueStore } from '@/platform/keyValueStore';
import { objectWith } from '@/records/parsers';
import { storeSeenLists } from '../seenLists';
import { persistedStorage } from './persistedStorage';

it.each([
  [
    'a setting',
    () => persistedStorage(objectWith({})).setItem('choice', { state: {}, version: 1 }),
  ],
  ['the lists of the dashboard', () => storeSeenLists(7, [])],
])('does not fail when the device is too full to store %s', async (_, store) => {
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('database or disk is full'));
  await expect(store()).resolves.toBeUndefined();
});
