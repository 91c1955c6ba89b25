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
