import { getFileMetadata } from './upload';

jest.mock('expo-file-system', () => ({
  File: class {
    exists = true;
    size = 3;
    /** That of a file whose name Android cannot read: not even an empty text. */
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
])('gives the file %s the type %s, without which the system sends no form', async (name, type) => {
  expect(await getFileMetadata(`file:///cache/${name}`)).toMatchObject({ size: 3, type });
});
