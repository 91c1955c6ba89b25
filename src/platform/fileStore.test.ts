import { fileStore } from './fileStore';

const mockTexts = new Map<string, string>();

jest.mock('expo-file-system', () => ({
  Paths: { document: 'files', appleSharedContainers: {} },
  File: class {
    path: string;
    constructor(...pieces: string[]) {
      this.path = pieces.join('/');
    }
    get exists() {
      return mockTexts.has(this.path);
    }
    create = () => mockTexts.set(this.path, '');
    write = (text: string) => mockTexts.set(this.path, text);
    text = async () => mockTexts.get(this.path);
    delete = () => mockTexts.delete(this.path);
    /** As Android does it: in two steps, between which the app can be ended. */
    async move(to: { path: string }) {
      mockTexts.delete(to.path);
      await mockEnd?.();
      mockTexts.set(to.path, mockTexts.get(this.path)!);
      mockTexts.delete(this.path);
    }
  },
}));
let mockEnd: (() => Promise<void>) | undefined;

it('finds what was being written when the app was ended', async () => {
  await fileStore.write('state', 'first');
  mockEnd = () => new Promise(() => {});
  void fileStore.write('state', 'second');
  mockEnd = undefined;
  expect(await fileStore.read('state')).toBe('second');

  await fileStore.write('state', 'third');
  expect(await fileStore.read('state')).toBe('third');
  await fileStore.delete('state');
  expect(await fileStore.read('state')).toBeNull();
});
