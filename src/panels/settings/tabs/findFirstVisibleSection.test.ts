import { findFirstVisibleSection } from './findFirstVisibleSection';

const sections = [
  { y: 0, height: 200 },
  { y: 200, height: 1000 },
  { y: 1200, height: 100 },
];

it.each([
  [0, 0],
  [180, 0],
  [181, 1],
  [1101, 2],
])('when scrolled by %i, section %i is the first visible one', (top, index) =>
  expect(findFirstVisibleSection(sections, { top, height: 500 })).toBe(index),
);
