import { sortIndexAfterDrop, swapTo } from './drop';
import { computePostIndexFromPosts } from './sortIndex';

const second = 1_024_000;

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2023-08-03T12:04:11.561Z') }));

it.each([
  [5, 2, 4],
  [-2, -5, -3],
  [undefined, 1000, (second + 1000) / 2],
  [1000, undefined, (1000 - second) / 2],
  [undefined, undefined, null],
])('between %s and %s lies %s', (prev, next, index) => {
  expect(computePostIndexFromPosts(prev, next)).toBe(index);
});

it.each([
  ['B before A', 1, 0, (second + 3000) / 2],
  ['B beside itself', 1, 1, 2000],
  ['B beside itself', 1, 2, 2000],
  ['B after C', 1, 3, (1000 - second) / 2],
  ['C before B', 2, 1, 2500],
  ['A after B', 0, 2, 1500],
  ['another before A', -1, 0, (second + 3000) / 2],
  ['another after B', -1, 2, 1500],
])('drops %s', (_, from, separator, index) => {
  expect(sortIndexAfterDrop([3000, 2000, 1000], swapTo(from, separator))).toBe(index);
});

it('leaves a post that has no other place to go', () => {
  expect(sortIndexAfterDrop([3000], swapTo(0, 1))).toBeNull();
  expect(sortIndexAfterDrop([5, -5], swapTo(-1, 1))).toBeNull();
});
