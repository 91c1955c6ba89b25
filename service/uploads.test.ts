import { createHash } from 'node:crypto';
import { BaseUploadJob } from '@/attachments/uploader/BaseUploadJob';
import { pause } from '@/attachments/uploader/pause';
import type { UploadOptions } from '@/attachments/uploader/uploadTask';
import { failureText } from '@/core/failureText';
import { rootHost } from './configuration';
import type { Fault } from './control';
import { storageHost } from './routes/storage';
import { testService, throughGateway } from './testing';

// Node reads files as a browser does.
jest.mock('@/platform/localFiles', () => jest.requireActual('@/platform/localFiles.web'));
jest.mock('@/platform/postForm', () => ({
  postForm: async (address: string, body: FormData, { signal }: { signal: AbortSignal }) =>
    (await fetch(address, { method: 'POST', body, signal })).text(),
}));
jest.mock('@/attachments/uploader/pause', () => ({ pause: jest.fn(async () => {}) }));

const service = testService();
throughGateway(service);

const megabyte = 1024 * 1024;
const digest = (bytes: Uint8Array) => createHash('sha256').update(bytes).digest('hex');

beforeEach(() => {
  jest.mocked(pause).mockClear();
  jest.spyOn(console, 'warn').mockReturnValue();
});

function bytesOf(size: number, random = Math.random) {
  const bytes = new Uint8Array(size);
  for (let place = 0; place < size; place += 97) bytes[place] = random() * 256;
  return bytes;
}

async function aJob(
  bytes: Uint8Array<ArrayBuffer>,
  options: UploadOptions = {},
  name = 'trip.mp4',
) {
  const Authorization = `Bearer ${await service.signIn('ada')}`;
  const uri = URL.createObjectURL(new Blob([bytes]));
  const file = { uri, name, size: bytes.length, type: 'video/mp4' };
  const connection = { address: () => `https://${rootHost}`, headers: () => ({ Authorization }) };
  return new BaseUploadJob(connection, file, options);
}

async function storedBytes(address: string) {
  const { pathname, host } = new URL(address);
  return new Uint8Array(await (await service.send(pathname, { host })).arrayBuffer());
}

const asked = () => service.control.log.filter(({ path }) => !path.startsWith('/api/auth'));
const ranges = () => asked().flatMap(({ headers }) => headers['content-range'] ?? []);
const roads = () =>
  asked().flatMap(({ path, query }) =>
    path.endsWith('upload_attributes.json') ? [query.resumable] : [],
  );

const chunk = (fault: Fault): Fault => ({ method: 'PUT', host: storageHost, times: 1, ...fault });

const [first, second] = ['bytes 0-2097151/5242880', 'bytes 2097152-5242879/5242880'];
const whole = ['true', 'false'];

it.each<[string, Fault[], (string | undefined)[], string[]]>([
  ['nothing goes wrong', [], [first, second], ['true']],
  [
    'half of a chunk is stored',
    [chunk({ half: true })],
    [first, 'bytes 1048576-3145727/5242880', 'bytes 3145728-5242879/5242880'],
    ['true'],
  ],
  [
    'the connection breaks before a chunk',
    [chunk({ drop: 'request' })],
    [first, first, second],
    ['true'],
  ],
  ['an answer is lost', [chunk({ drop: 'reply' })], [first, first, second], ['true']],
  ['the storage is busy', [chunk({ status: 429 })], [first, first, second], ['true']],
  ['the session has to start again', [chunk({ status: 404 })], [first, first, second], ['true']],
  ['the session is unknown', [chunk({ status: 404, times: 2 })], [first, first], whole],
  ['the session has ended', [chunk({ status: 410 })], [first], whole],
  ['the storage is always down', [chunk({ status: 502, times: 99 })], Array(5).fill(first), whole],
  [
    'an error hides a stored chunk',
    [{ ...chunk({ status: 500 }), path: '*' }],
    [first, 'bytes */5242880'],
    whole,
  ],
  ['the end is not confirmed', [{ path: '/media/uploads/*', json: {} }], [first, second], whole],
])(
  'brings a file whole to the service when %s',
  async (_, faults, expectedRanges, expectedRoads) => {
    faults.forEach(service.control.addFault);
    const bytes = bytesOf(5 * megabyte);
    const result = await (await aJob(bytes)).start();
    if (result.type !== 'success') throw new Error('The upload was canceled');

    expect(digest(await storedBytes(result.uploadedUrl))).toBe(digest(bytes));
    expect(ranges()).toEqual(expectedRanges);
    expect(roads()).toEqual(expectedRoads);
    const foreign = asked().filter(({ host }) => host === storageHost);
    expect(foreign.length).toBeGreaterThan(1);
    expect(foreign.filter(({ headers }) => headers.authorization)).toEqual([]);
  },
);
