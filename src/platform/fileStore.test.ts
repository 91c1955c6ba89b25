import { fileStore } from './fileStore';

const mockTexts = new Map<string, string>();

jest.mock('expo-file-system', () => ({
  Paths: { document: 'files', appleSharedContainers: {} },
  File: class {
    path: string;
    constructor(...parts: string[]) {
      this.path = parts.join('/');
    }
    get exists() {
      return mockTexts.has(this.path);
    }
    create = () => mockTexts.set(this.path, '');
    write = (text: string) => mockTexts.set(this.path, text);
    text = async () => mockTexts.get(this.path);
    delete = () => mockTexts.delete(this.path);
    /** Moves in two steps, as Android does. The app can be killed between them. */
    async move(to: { path: string }) {
      mockTexts.delete(to.path);
      await mockInterruption?.();
      mockTexts.set(to.path, mockTexts.get(this.path)!);
      mockTexts.delete(this.path);
    }
  },
}));
let mockInterruption: (() => Promise<void>) | undefined;

it('recovers a file that was being written when the app was killed', async () => {
  await fileStore.write('state', 'first');
  mockInterruption = () => new Promise(() => {});
  void fileStore.write('state', 'second');
  mockInterruption = undefined;
  expect(await fileStore.read('state')).toBe('second');

  await fileStore.write('state', 'third');
  expect(await fileStore.read('state')).toBe('third');
  await fileStore.delete('state');
  expect(await fileStore.read('state')).toBeNull();
});
