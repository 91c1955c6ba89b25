/*
 * Tests both ways to upload a file, the form posted through `fetch` and the native upload, against
 * simulated replies. The store, the alerts and `MultipartRequest` are replaced, whereas the
 * headers, the host check and the file naming run for real, with the staging server selected
 * before each test. Replies must be queued in the order of the requests: first the upload form,
 * then the result of the post.
 */
import { showSystemAlert } from '@/platform/systemAlert';
import { ConnectionConfigStore } from '../connection/connectionConfig';
import { Servers } from '../Servers';
import { getStore } from '../store/store';
import { sanitizeFileName } from './files';
import { MultipartRequest } from './MultipartRequest';
import { multiPartPost, parseFetchBlobResponse } from './uploads';

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));
// In Node, unlike in React Native, the files in a form must be real `File` objects.
jest.mock('@/platform/localFiles', () => ({
  createFormDataFile: async (bytes: Uint8Array<ArrayBuffer>, name: string, type: string) =>
    new File([bytes], name, { type }),
}));
jest.mock('../store/store', () => ({ getStore: jest.fn() }));
// With `canUploadNatively` fixed to true, the file size alone decides between the two ways.
jest.mock('./MultipartRequest', () => ({
  canUploadNatively: true,
  MultipartRequest: { upload: jest.fn() },
}));

/**
 * The numbers and the boolean show that the posted form turns its values into strings, while the
 * native upload passes them on unchanged.
 */
const fields = { uploader_id: 7, app_id: 3, transcode: true, max_file_size: 1000, key: 'a/b' };
/**
 * The data decodes to the 7 bytes of "picture", which is the size that the tests pass.
 */
const drawing = { name: 'my drawing.v2.png', data: btoa('picture'), contentType: 'image/png' };

const mockResponses = (...replies: unknown[]) => {
  // Replies are used up one by one. A further request would get `undefined` from the bare mock.
  for (const reply of replies) jest.mocked(fetch).mockResolvedValueOnce(Response.json(reply));
};

beforeEach(() => {
  globalThis.fetch = jest.fn();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.mocked(getStore).mockReturnValue({ getState: () => ({ app: { token: 'token' } }) } as never);
  ConnectionConfigStore.setState({ server: Servers.staging });
});

it('posts the form to the upload URL, without credentials if the host is foreign', async () => {
  mockResponses(
    { url: 'https://files.test/new', fields },
    { url: 'https://files.test/a/b/my_drawing.png' },
  );
  const outcome = await multiPartPost(drawing, 7);
  expect(outcome?.url).toBe('https://files.test/a/b/my_drawing.png');

  // The last call is the post to the upload host, because the request for the form came before it.
  const [address, { headers, body }] = jest.mocked(fetch).mock.lastCall as [string, any];
  expect(address).toBe('https://files.test/new');
  // `Headers` lists its names sorted and in lower case. Comparing the complete list proves that
  // `authorization` is missing, although the store holds a token.
  expect([...headers.keys()]).toEqual([
    'content-type',
    'kv-mobile-version',
    'transfer-encoding',
    'user-agent',
    'x-application-agent',
  ]);
  // The file must be the last part, so `pop` takes it off and leaves the text fields in their
  // order.
  const parts = [...body.entries()];
  const [fileName, file] = parts.pop();
  expect(parts).toEqual([
    ['uploader_id', '7'],
    ['app_id', '3'],
    ['transcode', 'true'],
    ['max_file_size', '1000'],
    ['key', 'a/b/my_drawing.png'],
    ['file_size', '7'],
  ]);
  expect([fileName, file.name, file.type]).toEqual([
    'my_drawing.png',
    'my_drawing.png',
    'image/png',
  ]);
  expect(await file.text()).toBe('picture');
});

it.each([
  ['https://files.test/new', ''],
  ['https://uploads.corkel.test/new', 'token'],
])('uploads a large file natively to %s with the token "%s"', async (url, token) => {
  mockResponses({ url, fields });
  // Calls the end callback at once in place of the native module. Otherwise the upload's promise
  // would stay pending.
  jest.mocked(MultipartRequest.upload).mockImplementation((_, onEnd) => onEnd({ url: 'done' }));
  // Exactly the limit, 75 × 1,048,576 = 78,643,200 bytes, already counts as large. No size is
  // passed to `multiPartPost`, so it comes from `fileSize`.
  const video = { name: 'trip 1.mov', uri: 'file:///trip.mov', fileSize: 75 * 1024 * 1024 };

  await expect(multiPartPost(video)).resolves.toEqual({ url: 'done' });
  expect(jest.mocked(MultipartRequest.upload).mock.lastCall?.[0]).toMatchObject({
    url,
    token,
    body: { ...fields, key: 'a/b/trip 1.mov', file_size: 78_643_200 },
  });
});

it('shows an alert when the service returns no form for the upload', async () => {
  mockResponses({ error: 'Unauthorized' });
  const callback = jest.fn();
  await expect(multiPartPost(drawing, 7, callback)).resolves.toBeNull();
  // Both arguments are null: there is no result, but the promise resolved, so there is no failure
  // either.
  expect(callback).toHaveBeenCalledWith(null, null);
  expect(jest.mocked(showSystemAlert).mock.lastCall?.[1]).toContain('(Code 100)');
});

// The first file has content but no name, the second a name but no content. Both checks come after
// the request for the form, so that one reply is queued.
it.each([
  [{ data: drawing.data }, 'Local file name is missing'],
  [{ name: 'a.png' }, 'no file data found...'],
])('returns an error for %j', async (file, error) => {
  mockResponses({ url: 'https://files.test/new', fields });
  await expect(multiPartPost(file, 7)).resolves.toEqual({ error });
});

// The text before the first dot and the last extension are kept, so ".1.2" drops out. An empty
// stem or a missing extension leads to the fallback name.
it.each([
  ['two words.1.2.jpeg', 'two_words.jpeg'],
  ['.png', 'corkel_upload.png'],
  ['notes', 'corkel_upload'],
])('uploads the file %s as %s', (name, stored) => {
  expect(sanitizeFileName(name)).toBe(stored);
});

it('rejects with an explanation if an upload gets no valid response', async () => {
  // The empty body is not parsed, so the status ends up in the message.
  await expect(parseFetchBlobResponse(new Response('', { status: 413 }))).rejects.toThrow('413');
  await expect(parseFetchBlobResponse(null)).rejects.toThrow('No response from server.');
});
