import { aWall } from '@/records/fixtures';
import { Wall } from '@/records/Wall';
import { reactionChanges, sortingChanges } from './boardSettings';

const arrangement = {
  default_section_id: null,
  group_by: 'section',
  sort_by: 'reactions_desc',
  is_sectionable: true,
  version: 1,
} as const;
const wall = Wall.parse(aWall({ wish_arrangement: arrangement, new_wish_loc: 'bottom' }));

it('without reactions, posts that were sorted by them are sorted by hand', () => {
  const shuffled: Wall = { ...wall, wish_arrangement: { ...arrangement, sort_by: 'shuffle' } };
  const board = { wall, previewWall: shuffled };
  expect(reactionChanges(board, null, 100)).toEqual({
    reaction_data: null,
    is_reactable: false,
    wish_arrangement: { ...arrangement, sort_by: 'manual_new_posts_last' },
  });
  expect(reactionChanges(board, 'vote', 100)).toEqual({
    reaction_data: { type: 'vote', max_value: 100 },
    is_reactable: true,
  });

  expect(reactionChanges({ wall: shuffled, previewWall: wall }, null, null)).not.toHaveProperty(
    'wish_arrangement',
  );
});

it('keeps the grouping that the board shows when the sorting changes', () => {
  const previewWall: Wall = { ...wall, wish_arrangement: { ...arrangement, group_by: 'none' } };
  expect(sortingChanges({ wall, previewWall }, 'shuffle')).toEqual({
    wish_arrangement: { ...arrangement, group_by: 'none', sort_by: 'shuffle' },
  });
});
