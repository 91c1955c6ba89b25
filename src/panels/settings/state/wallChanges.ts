import { isEqual } from '@/core/isEqual';
import type { Wall } from '@/records/Wall';
import type { WallWishArrangement } from '@/records/WallWishArrangement';

/** What people can set about a board. */
const ofBoard = [
  'title',
  'description',
  'portrait',
  'name',
  'background',
  'is_title_bar_transparent',
  'theme_id',
  'color_scheme',
  'font_id',
  'post_size',
  'show_author',
  'is_commentable',
  'reaction_data',
  'is_reactable',
  'new_wish_loc',
  'filter_profanity',
  'content_moderation',
  'is_remakeable',
] as const satisfies (keyof Wall)[];

/** One person may group the posts of a board while another one sorts them. */
const ofArrangement = [
  'group_by',
  'is_sectionable',
  'sort_by',
] as const satisfies (keyof WallWishArrangement)[];

/** Settings of a board with their new values. Each is replaced whole. */
export type WallChanges = Partial<
  Pick<Wall, (typeof ofBoard)[number]> & Pick<WallWishArrangement, (typeof ofArrangement)[number]>
>;
type Setting = keyof WallChanges;

export const fieldsOf = (changes: WallChanges) => Object.keys(changes) as Setting[];

export const isEmpty = (changes: WallChanges) => fieldsOf(changes).length === 0;

const pick = (record: object, fields: readonly string[]): WallChanges =>
  Object.fromEntries(Object.entries(record).filter(([field]) => fields.includes(field)));

/** The very same changes when nothing is left out. */
export const without = (
  changes: WallChanges,
  isLeftOut: (field: Setting) => boolean,
): WallChanges => {
  const kept = fieldsOf(changes).filter((field) => !isLeftOut(field));
  return kept.length === fieldsOf(changes).length ? changes : pick(changes, kept);
};

/** Without what has the very values of `other`: somebody may have changed the same field again. */
export const omitPendingChanges = (changes: WallChanges, other: WallChanges) =>
  without(changes, (field) => field in other && isEqual(changes[field], other[field]));

export const settingsOf = (wall: Partial<Wall>): WallChanges => ({
  ...pick(wall, ofBoard),
  ...pick(wall.wish_arrangement ?? {}, ofArrangement),
});

/** The board with the changes. Of its arrangement, too, all else stays as it is. */
export const layOver = (wall: Wall, changes: WallChanges): Wall => ({
  ...wall,
  ...pick(changes, ofBoard),
  wish_arrangement: wall.wish_arrangement && {
    ...wall.wish_arrangement,
    ...pick(changes, ofArrangement),
  },
});
