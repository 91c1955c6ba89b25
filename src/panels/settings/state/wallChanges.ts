import { isEqual } from '@/core/isEqual';
import type { Wall } from '@/records/Wall';
import type { WallWishArrangement } from '@/records/WallWishArrangement';

/** The fields of a board that users can change in the settings. */
const boardFields = [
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

/**
 * The fields of `wish_arrangement` that users can change. Each is saved separately, because one user may group the
 * posts while another sorts them.
 */
const arrangementFields = [
  'group_by',
  'is_sectionable',
  'sort_by',
] as const satisfies (keyof WallWishArrangement)[];

/** The new values of a board's settings. Objects such as `background` are replaced as a whole. */
export type WallChanges = Partial<
  Pick<Wall, (typeof boardFields)[number]> &
    Pick<WallWishArrangement, (typeof arrangementFields)[number]>
>;
type Setting = keyof WallChanges;

export const getFields = (changes: WallChanges) => Object.keys(changes) as Setting[];

export const isEmpty = (changes: WallChanges) => getFields(changes).length === 0;

const pick = (record: object, fields: readonly string[]): WallChanges =>
  Object.fromEntries(Object.entries(record).filter(([field]) => fields.includes(field)));

/**
 * Returns the changes without the fields for which `shouldOmit` returns true. If no field is omitted, returns `changes`
 * itself so that callers can detect this.
 */
export const omitFields = (
  changes: WallChanges,
  shouldOmit: (field: Setting) => boolean,
): WallChanges => {
  const kept = getFields(changes).filter((field) => !shouldOmit(field));
  return kept.length === getFields(changes).length ? changes : pick(changes, kept);
};

/**
 * Removes the changes that `other` already contains. Keeps a change if `other` has a different value for the field,
 * because the user may have changed it again in the meantime.
 */
export const omitPendingChanges = (changes: WallChanges, other: WallChanges) =>
  omitFields(changes, (field) => field in other && isEqual(changes[field], other[field]));

export const getWallSettings = (wall: Partial<Wall>): WallChanges => ({
  ...pick(wall, boardFields),
  ...pick(wall.wish_arrangement ?? {}, arrangementFields),
});

export const applyWallChanges = (wall: Wall, changes: WallChanges): Wall => ({
  ...wall,
  ...pick(changes, boardFields),
  wish_arrangement: wall.wish_arrangement && {
    ...wall.wish_arrangement,
    ...pick(changes, arrangementFields),
  },
});
