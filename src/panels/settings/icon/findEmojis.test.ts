import { findEmojis } from './findEmojis';

const emoji = (name: string, ...keywords: string[]) => ({ name, keywords, url: name });
const emojis = [emoji('volcano', 'Mountain', 'lava'), emoji('keycap *', 'star'), emoji('a.b')];

it.each([
  ['MOUNT', ['volcano']],
  ['can', ['volcano']],
  ['*', ['keycap *']],
  ['.', ['a.b']],
  ['(', []],
])('finds the emojis that match %s: %j', (text, names) =>
  expect(findEmojis(emojis, text).map(({ name }) => name)).toEqual(names),
);
