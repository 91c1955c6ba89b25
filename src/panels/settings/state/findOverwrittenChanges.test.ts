import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { createSaveRecord, findOverwrittenChanges } from './findOverwrittenChanges';
import { applyWallChanges, type WallChanges } from './wallChanges';

const first = Wall.parse(aWall({ title: 'Volcanoes', description: '' }));
const savedAt = Date.parse('2026-05-01T08:00:00Z');

/** Returns the board with these changes, saved the given number of seconds after the first save. */
const boardWith = (wall: Wall, changes: WallChanges, seconds = 0): Wall => ({
  ...applyWallChanges(wall, changes),
  updated_at: new Date(savedAt + seconds * 1000).toISOString(),
});

const commentsOff = { is_commentable: false };
const renamed = { title: 'Etna' };
const afterFirst = boardWith(first, commentsOff);
const afterSecond = boardWith(afterFirst, renamed, 2);
const saves = [
  createSaveRecord(commentsOff, first, afterFirst),
  createSaveRecord(renamed, afterFirst, afterSecond),
];
const otherUsersChange = { description: 'Lava' };

it.each<[string, Wall, WallChanges]>([
  [
    'the board as it was before both saves',
    boardWith(first, otherUsersChange, 3),
    { ...commentsOff, ...renamed },
  ],
  ['the board as it was between the saves', boardWith(afterFirst, otherUsersChange, 3), renamed],
  ['the board as it was after both saves', boardWith(afterSecond, otherUsersChange, 3), {}],
  ['another title', boardWith(afterSecond, { title: 'Vesuvius', ...otherUsersChange }, 3), {}],
  [
    'another title and otherwise old values',
    boardWith(first, { title: 'Vesuvius' }, 3),
    commentsOff,
  ],
  ['only one old value', boardWith(afterSecond, { is_commentable: true }, 3), {}],
  ['only old values', boardWith(first, {}, 3), {}],
  ['old values some minutes later', boardWith(first, otherUsersChange, 300), {}],
  ['a record that is older than the saves', boardWith(first, otherUsersChange, -1), {}],
])('returns the changes that are lost when another client saves %s', (_, wall, lost) => {
  expect(findOverwrittenChanges(saves, wall)).toEqual(lost);
});
