import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { getReactionChanges } from './boardSettings';

const sortedBy = (sort_by: string) =>
  Wall.parse({
    ...aWall({ new_wish_loc: 'bottom' }),
    wish_arrangement: {
      default_section_id: null,
      group_by: 'section',
      sort_by,
      is_sectionable: true,
      version: 1,
    },
  });

it('replaces sorting by reactions with manual sorting when reactions are turned off', () => {
  expect(getReactionChanges(sortedBy('reactions_desc'), null, 100)).toEqual({
    reaction_data: null,
    is_reactable: false,
    sort_by: 'manual_new_posts_last',
  });
  expect(getReactionChanges(sortedBy('reactions_desc'), 'vote', 100)).toEqual({
    reaction_data: { type: 'vote', max_value: 100 },
    is_reactable: true,
  });
  expect(getReactionChanges(sortedBy('shuffle'), null, null)).not.toHaveProperty('sort_by');
});
