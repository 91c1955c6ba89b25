import Storage from 'expo-sqlite/kv-store';
import { keyValueStore } from './keyValueStore';

jest.unmock('@/platform/keyValueStore');
jest.mock('expo-sqlite/kv-store', () => {
  const values = new Map<string, string>();
  return {
    getItem: async (key: string) => values.get(key) ?? null,
    /** Takes longer for longer texts. */
    async setItem(key: string, text: string) {
      await new Promise((resolve) => setTimeout(resolve, text.length));
      values.set(key, text);
    },
  };
});

it('stores the later text when two are written at the same time', async () => {
  void keyValueStore.setItem('draft', 'A long story about Etna');
  void keyValueStore.setItem('draft', 'Etna');
  expect(await keyValueStore.getItem('draft')).toBe('Etna');
});

it('reads a text even if the database fails once', async () => {
  await keyValueStore.setItem('comment', 'Well done');
  jest.spyOn(Storage, 'getItem').mockRejectedValueOnce(new Error('database is locked'));
  expect(await keyValueStore.getItem('comment')).toBe('Well done');
});
