import { sortIndexAfterDrop } from './drop';
import { computePostIndexFromPosts } from './sortIndex';

const second = 1_024_000;

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2023-08-03T12:04:11.561Z') }));

it.each([
  [5, 2, 4],
  [-2, -5, -3],
  [undefined, 1000, (second + 1000) / 2],
  [1000, undefined, (1000 - second) / 2],
  [undefined, undefined, null],
])('between %s and %s, the sort index is %s', (prev, next, index) => {
  expect(computePostIndexFromPosts(prev, next)).toBe(index);
});

it.each([
  ['B before A', 1, 0, (second + 3000) / 2],
  ['B next to itself', 1, 1, 2000],
  ['B next to itself', 1, 2, 2000],
  ['B after C', 1, 3, (1000 - second) / 2],
  ['C before B', 2, 1, 2500],
  ['A after B', 0, 2, 1500],
  ['another post before A', -1, 0, (second + 3000) / 2],
  ['another post after B', -1, 2, 1500],
])('returns the sort index for dropping %s', (_, from, separator, index) => {
  expect(sortIndexAfterDrop([3000, 2000, 1000], from, separator)).toBe(index);
});

it('leaves the only post of a list in place, and never returns a sort index of 0', () => {
  expect(sortIndexAfterDrop([3000], 0, 1)).toBeNull();
  expect(sortIndexAfterDrop([5, -5], -1, 1)).toBeNull();
});
