import { inferFileName } from './nonResumableUpload';
import { chunkLength, maxNumberOfRequests, retryDelay } from './UploadSession';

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
