import { aWall } from '@/records/fixtures';
import { Wall } from '@/records/Wall';
import { createSave, lostChanges } from './lostChanges';
import { layOver, type WallChanges } from './wallChanges';

const first = Wall.parse(aWall({ title: 'Volcanoes', description: '' }));
const savedAt = Date.parse('2026-05-01T08:00:00Z');

/** The board as it is written some seconds after the first save. */
const written = (wall: Wall, changes: WallChanges, seconds = 0): Wall => ({
  ...layOver(wall, changes),
  updated_at: new Date(savedAt + seconds * 1000).toISOString(),
});

const quiet = { is_commentable: false };
const named = { title: 'Etna' };
const afterFirst = written(first, quiet);
const afterSecond = written(afterFirst, named, 2);
const saves = [createSave(quiet, first, afterFirst), createSave(named, afterFirst, afterSecond)];
const foreign = { description: 'Lava' };

it.each<[string, Wall, WallChanges]>([
  ['the board as it was before both saves', written(first, foreign, 3), { ...quiet, ...named }],
  ['the board as it was between them', written(afterFirst, foreign, 3), named],
  ['all that was saved', written(afterSecond, foreign, 3), {}],
  ['another title', written(afterSecond, { title: 'Vesuvius', ...foreign }, 3), {}],
  ['another title and the old rest', written(first, { title: 'Vesuvius' }, 3), quiet],
  ['nothing but an old value', written(afterSecond, { is_commentable: true }, 3), {}],
  ['nothing but all old values', written(first, {}, 3), {}],
  ['old values after minutes', written(first, foreign, 300), {}],
  ['a record from before the saves', written(first, foreign, -1), {}],
])('when somebody else writes %s', (_, wall, lost) => {
  expect(lostChanges(saves, wall)).toEqual(lost);
});
