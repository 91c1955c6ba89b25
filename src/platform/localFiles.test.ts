import { localFiles } from './localFiles';

type MockFile = { uri: string; size: number; modificationTime: number };
const mockFiles: MockFile[] = [];

jest.mock('expo-file-system', () => {
  class File {}
  const list = () => mockFiles.map((file) => Object.assign(new File(), file));
  return {
    File,
    Directory: class Directory {
      exists = true;
      list = list;
    },
    Paths: {},
  };
});

const now = Date.now();
const minutesAgo = (minutes: number) => now - minutes * 60_000;
const file = (uri: string, modificationTime: number, size = 9): MockFile => ({
  uri,
  size,
  modificationTime,
});

it('finds the photo after the app was killed while the camera was open', async () => {
  const [before, photo, later] = [
    file('before', minutesAgo(9)),
    file('photo', minutesAgo(3)),
    file('later', now + 60_000),
  ];
  mockFiles.push(before, later, photo);
  expect(await localFiles.findCapture(minutesAgo(5))).toBe('photo');

  const emptyPhoto = file('untaken', minutesAgo(1), 0);
  mockFiles.splice(0, 3, before, later, emptyPhoto);
  expect(await localFiles.findCapture(minutesAgo(2))).toBeUndefined();
});
