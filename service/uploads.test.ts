import { createHash } from 'node:crypto';
import { resumeUpload, upload } from '@/attachments/upload';
import { pause } from '@/core/pause';
import type { UploadOptions } from '@/attachments/uploader/uploadTask';
import { failureText } from '@/core/failureText';
import type { Fault } from './control';
import { storageHost } from './routes/uploads';
import { startTestService, sendRequestsThroughGateway } from './startTestService.testing';

let mockToken = '';
jest.mock('@/core/requests/hostAndHeaders', () => ({
  host: () => `https://${jest.requireActual('./configuration').rootHost}`,
  headers: () => ({ Authorization: `Bearer ${mockToken}` }),
}));
// Node can read files in the same way as browsers.
jest.mock('@/platform/localFiles', () => jest.requireActual('@/platform/localFiles.web'));
jest.mock('@/platform/postForm', () => ({
  postForm: async (address: string, body: FormData, { signal }: { signal: AbortSignal }) =>
    (await fetch(address, { method: 'POST', body, signal })).text(),
}));
jest.mock('@/core/pause', () => ({ pause: jest.fn(async () => {}) }));
jest.mock('@/platform/keepAwakeDuring', () => ({ keepAwakeDuring: (work: unknown) => work }));

const service = startTestService();
sendRequestsThroughGateway(service);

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

async function createJob(
  bytes: Uint8Array<ArrayBuffer>,
  options: UploadOptions = {},
  name = 'trip.mp4',
) {
  mockToken = await service.signIn('ada');
  const uri = URL.createObjectURL(new Blob([bytes]));
  return upload({ uri, name, size: bytes.length, type: 'video/mp4' }, options);
}

async function storedBytes(address: string) {
  const { pathname, host } = new URL(address);
  return new Uint8Array(await (await service.send(pathname, { host })).arrayBuffer());
}

const getRequests = () => service.control.log.filter(({ path }) => !path.startsWith('/api/auth'));
const getRanges = () => getRequests().flatMap(({ headers }) => headers['content-range'] ?? []);
const getResumableFlags = () =>
  getRequests().flatMap(({ path, query }) =>
    path.endsWith('upload_attributes.json') ? [query.resumable] : [],
  );

const chunk = (fault: Fault): Fault => ({ method: 'PUT', host: storageHost, times: 1, ...fault });

const [first, second] = ['bytes 0-2097151/5242880', 'bytes 2097152-5242879/5242880'];
const chunksThenForm = ['true', 'false'];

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
  ['a reply is lost', [chunk({ drop: 'reply' })], [first, first, second], ['true']],
  ['the storage is busy', [chunk({ status: 429 })], [first, first, second], ['true']],
  ['the session is not found once', [chunk({ status: 404 })], [first, first, second], ['true']],
  [
    'the session is not found twice',
    [chunk({ status: 404, times: 2 })],
    [first, first],
    chunksThenForm,
  ],
  ['the session has ended', [chunk({ status: 410 })], [first], chunksThenForm],
  [
    'the storage is always down',
    [chunk({ status: 502, times: 99 })],
    Array(5).fill(first),
    chunksThenForm,
  ],
  [
    'the storage does not report its progress after an error',
    [{ ...chunk({ status: 500 }), path: '*' }],
    [first, 'bytes */5242880'],
    chunksThenForm,
  ],
  [
    'the service does not confirm the upload',
    [{ path: '/media/uploads/*', json: {} }],
    [first, second],
    chunksThenForm,
  ],
])(
  'uploads a complete and unchanged file when %s',
  async (_, faults, expectedRanges, expectedFlags) => {
    faults.forEach(service.control.addFault);
    const bytes = bytesOf(5 * megabyte);
    const result = await (await createJob(bytes)).start();
    if (result.type !== 'success') throw new Error('The upload was canceled');

    expect(digest(await storedBytes(result.uploadedUrl))).toBe(digest(bytes));
    expect(getRanges()).toEqual(expectedRanges);
    expect(getResumableFlags()).toEqual(expectedFlags);
    const storageRequests = getRequests().filter(({ host }) => host === storageHost);
    expect(storageRequests.length).toBeGreaterThan(1);
    expect(storageRequests.filter(({ headers }) => headers.authorization)).toEqual([]);
  },
);

it('reports the upload progress', async () => {
  const job = await createJob(bytesOf(5 * megabyte));
  const events: unknown[] = [];
  job.addEventListener('resume', () => events.push('resume'));
  job.addEventListener('progress', (progress) => events.push(Math.round(progress * 23)));
  await job.start();
  expect(events).toEqual(['resume', 1, 2, 10, 22, 23]);
});

it('requests the upload URL only once for a file that must be sent as a form', async () => {
  const attributes = await service.fetchJson('/media/upload_attributes.json?fileSize=9', {
    as: 'ada',
  });
  service.control.addFault({ path: '/media/upload_attributes.json', json: attributes });
  const job = await createJob(bytesOf(9), { title: '' }, 'my.holiday.photo.jpg');
  service.control.log = [];
  await expect(job.start()).resolves.toMatchObject({ type: 'success' });

  const [{ query }, { body }, ...others] = getRequests() as [any, any];
  expect(others).toEqual([]);
  expect(query).toEqual({
    resumable: 'true',
    fileSize: '9',
    filename: 'my.holiday.photo.jpg',
    contentType: 'video/mp4',
    title: '',
  });
  const { key, ...fields } = attributes.fields;
  expect(Object.entries(body)).toEqual([
    ...Object.entries(fields).map(([name, value]) => [name, String(value)]),
    ['key', `${key}/my_holiday_photo.jpg`],
    ['Content-Type', 'video/mp4'],
    ['file_size', '9'],
    ['title', 'my.holiday.photo.jpg'],
    ['file', { name: 'my_holiday_photo.jpg', type: 'video/mp4', size: 9 }],
  ]);
});

it.each<[string, Fault[], UploadOptions, RegExp]>([
  ['is too large', [], { maxFileSize: 8 }, /too large/],
  [
    'gets no URL after the upload',
    [
      { path: '/media/uploads/*', json: {} },
      { path: '/forms/*', json: { error: 'No room left.' } },
    ],
    {},
    /No room left/,
  ],
  ['is sent without a connection', [{ drop: 'request' }], {}, /check your internet/],
])('explains why it cannot store a file that %s', async (_, faults, options, reason) => {
  const job = await createJob(bytesOf(9), options);
  faults.forEach(service.control.addFault);
  const failure = await job.start().catch((error: unknown) => error);
  expect(failureText(failure)).toMatch(reason);
});

it('resumes an upload where the connection was lost', async () => {
  const job = await createJob(bytesOf(5 * megabyte));
  let isLost = false;
  job.addEventListener('progress', (progress) => {
    if (isLost || progress < 0.4) return;
    isLost = true;
    service.control.addFault({ host: storageHost, drop: 'request' });
  });
  await expect(job.start()).rejects.toThrow(/check your internet/);
  service.control.log = [];
  service.control.clearFaults();
  await expect(job.start()).resolves.toMatchObject({ type: 'success' });
  expect(getRanges()).toEqual([second]);
});

it('resumes a paused upload in another job', async () => {
  const bytes = bytesOf(5 * megabyte);
  const job = await createJob(bytes);
  job.addEventListener('progress', (progress) => progress > 0.4 && job.pause());
  const result = await job.start();
  if (result.type !== 'paused') throw new Error('The upload was not paused');
  service.control.log = [];

  const rest = await resumeUpload(result.resumeInfo).start();
  if (rest.type !== 'success') throw new Error('The rest was not uploaded');
  expect(digest(await storedBytes(rest.uploadedUrl))).toBe(digest(bytes));
  expect(getRanges()).toEqual([second]);
  expect(getResumableFlags()).toEqual([]);
});

it('stops immediately when cancelled, even while a request is pending', async () => {
  const job = await createJob(bytesOf(9));
  const release = service.control.hold(chunk({}));
  job.addEventListener('progress', (progress) => progress > 0.05 && setTimeout(job.cancel));
  await expect(job.start()).resolves.toEqual({ type: 'canceled' });
  release();
  expect(getResumableFlags()).toEqual(['true']);
});

/** Returns a random number generator that repeats the same numbers for the same seed. */
function randomFrom(seed: number) {
  let state = seed;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

const seed = Number(process.env.SEED) || (Date.now() % 1_000_000) + 1;
const rounds = 60;

const endpoints: Fault[] = [
  { path: '/media/upload_attributes.json' },
  { path: '/media/uploads/*' },
  { path: '/forms/*' },
  { path: '/sessions/*', method: 'POST' },
  ...Array(6).fill({ path: '/sessions/*', method: 'PUT' }),
];
const failures: Fault[] = [
  ...[400, 401, 404, 408, 410, 413, 429, 500, 502, 503, 504].map((status) => ({ status })),
  { drop: 'request' },
  { drop: 'reply' },
  { half: true },
  { half: true, drop: 'reply' },
  { text: '<html>Sorry</html>' },
  { json: { error: 'Sorry' } },
];

it(`stores every file completely or reports an error (SEED=${seed})`, async () => {
  const random = randomFrom(seed);
  const oneOf = <Item>(items: Item[]) => items[Math.floor(random() * items.length)]!;
  let stored = 0;
  for (let round = 0; round < rounds; round += 1) {
    const bytes = bytesOf(Math.floor(random() * 200_000), random);
    const job = await createJob(bytes, { chunkSize: 16_384 });
    service.control.clearFaults();
    for (let count = Math.floor(random() * 6); count > 0; count -= 1) {
      service.control.addFault({
        ...oneOf(endpoints),
        ...oneOf(failures),
        times: oneOf([1, 1, 2, 9]),
      });
    }
    const result = await job.start().catch((error: unknown) => failureText(error));
    if (typeof result === 'string') {
      expect(result).not.toBe('');
      continue;
    }
    if (result.type !== 'success') throw new Error('Nobody canceled the upload');
    expect(digest(await storedBytes(result.uploadedUrl))).toBe(digest(bytes));
    stored += 1;
  }
  expect(stored).toBeGreaterThan(rounds / 4);
});

it('stores a file from a form without an access token', async () => {
  const { url, fields } = await service.fetchJson('/uploads/start', { as: 'ada' });
  const { host, pathname } = new URL(url);
  expect(host).toBe(storageHost);
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, String(value));
  body.append('drawing.png', new Blob(['picture']), 'drawing.png');
  const stored = await service.fetchJson(pathname, { host, body });
  expect(new TextDecoder().decode(await storedBytes(stored.url))).toBe('picture');
});
