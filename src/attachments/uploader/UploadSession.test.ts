import { pause } from '@/core/pause';
import { inferFileName } from './nonResumableUpload';
import { chunkLength, maxNumberOfRequests, retryDelay, UploadSession } from './UploadSession';

const megabyte = 1024 * 1024;

it.each([
  [5, 2],
  [4, 2],
  [3, 3],
  [1, 1],
])('with %i MB left, sends a chunk of %i MB', (remaining, sent) => {
  expect(chunkLength(remaining * megabyte, 2 * megabyte)).toBe(sent * megabyte);
});

it.each([
  [1, 5],
  [10, 8],
  [250, 200],
])('gives up on a file of %i MB after %i requests', (size, requests) => {
  expect(maxNumberOfRequests(size * megabyte, 2 * megabyte)).toBe(requests);
});

it.each([
  [0, 1001, 1999],
  [4, 16_001, 16_999],
  [5, 32_000, 32_000],
  [40, 32_000, 32_000],
])('after attempt %i, waits for %i to %i ms', (attempt, shortest, longest) => {
  for (const random of [0.0001, 0.9999]) {
    jest.spyOn(Math, 'random').mockReturnValueOnce(random);
    const delay = retryDelay(attempt);
    expect(delay).toBeGreaterThanOrEqual(shortest);
    expect(delay).toBeLessThanOrEqual(longest);
  }
});

it.each([
  ['photo.jpg', 'photo.jpg'],
  ['my.holiday.photo.jpg', 'my_holiday_photo.jpg'],
  ['notes', 'notes'],
  ['notes.', 'notes'],
  ['.notes', '.notes'],
])('stores the file %s as %s', (name, stored) => {
  expect(inferFileName(name)).toBe(stored);
});

it('sends a chunk only once, even if it takes nine minutes', async () => {
  jest.useFakeTimers();
  globalThis.fetch = jest.fn(async () => {
    await pause(9 * 60_000);
    return new Response(null, { status: 200 });
  });
  const size = 4 * megabyte - 1; // the longest chunk
  const session = new UploadSession({
    url: 'https://storage.test/',
    file: { uri: 'file:///photo.jpg', name: 'photo.jpg', type: 'image/jpeg', size },
    content: { read: async () => new Uint8Array(), close() {} },
    signal: new AbortController().signal,
  });
  const onStored = jest.fn();
  void session.send(0, onStored);
  await jest.advanceTimersByTimeAsync(9 * 60_000);
  expect(onStored).toHaveBeenCalledWith(size);
  expect(fetch).toHaveBeenCalledTimes(1);
});
