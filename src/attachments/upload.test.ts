import { getFileMetadata } from './upload';

jest.mock('expo-file-system', () => ({
  File: class {
    exists = true;
    size = 3;
    /** On Android, the type is null, not an empty string, if the system can't parse the file name. */
    type = null;
    uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    get name() {
      return decodeURIComponent(this.uri.split('/').pop()!);
    }
  },
}));

it.each([
  ['My%20film.MP4', 'video/mp4'],
  ['%C3%9Cbung%201.2.pdf', 'application/pdf'],
  ['notes', 'application/octet-stream'],
])('returns the type of %s even if the system does not: %s', async (name, type) => {
  expect(await getFileMetadata(`file:///cache/${name}`)).toMatchObject({ size: 3, type });
});
