import { isEqual } from '@/core/isEqual';
import type { Wall } from '@/records/Wall';

/** Fields of a board with their new values. Each is replaced whole. */
export type WallChanges = Partial<Wall>;

/** What becomes of a change, from trying it out until the board has it. A later layer lies over an earlier one. */
export type SettingsLayers = {
  /** Saved, but not in the board's record yet. */
  processed: WallChanges;
  /** On the way to the service. */
  processing: WallChanges;
  /** Waiting to be sent. */
  pending: WallChanges;
  /** Only tried out. */
  preview: WallChanges;
  /** When the service has changed the board by the last save. */
  savedAt?: string;
};

export const noLayers: SettingsLayers = { processed: {}, processing: {}, pending: {}, preview: {} };

export const fieldsOf = (changes: WallChanges) => Object.keys(changes) as (keyof Wall)[];

export const isEmpty = (changes: WallChanges) => fieldsOf(changes).length === 0;

export const without = (
  changes: WallChanges,
  isLeftOut: (field: keyof Wall) => boolean,
): WallChanges =>
  Object.fromEntries(
    fieldsOf(changes).flatMap((field) => (isLeftOut(field) ? [] : [[field, changes[field]]])),
  );

/** Without what has the very values of `other`: somebody may have changed the same field again. */
export const omitPendingChanges = (changes: WallChanges, other: WallChanges) =>
  without(changes, (field) => field in other && isEqual(changes[field], other[field]));

/** The board with the changes, for saving. */
export function layOver(wall: Wall, changes: WallChanges): Wall {
  const { wish_arrangement: arrangement } = changes;
  if (!arrangement) return { ...wall, ...changes };
  // The settings change nothing else of it, and the app may not know the order or grouping that a board has.
  const { group_by, is_sectionable, sort_by } = arrangement;
  const chosen = Object.entries({ group_by, is_sectionable, sort_by }).filter(
    ([, value]) => value !== 'unknown',
  );
  return {
    ...wall,
    ...changes,
    wish_arrangement: { ...wall.wish_arrangement!, ...Object.fromEntries(chosen) },
  };
}

export const preview = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  preview: { ...layers.preview, ...changes },
});

export const commit = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  preview: without(layers.preview, (field) => field in changes),
  pending: { ...layers.pending, ...changes },
});

export const send = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  preview: omitPendingChanges(layers.preview, changes),
  pending: omitPendingChanges(layers.pending, changes),
  processing: { ...layers.processing, ...changes },
});

/** The service has agreed, and the board is now `saved`; or it has not, and there is none. */
export const settle = (
  layers: SettingsLayers,
  changes: WallChanges,
  saved: Wall | null,
): SettingsLayers => ({
  ...layers,
  processing: omitPendingChanges(layers.processing, changes),
  ...(saved && {
    processed: { ...layers.processed, ...changes },
    savedAt: saved.updated_at,
  }),
});

/**
 * Without what the board's record has by now. The service may have stored another value than was sent, a shorter text
 * for instance: then the time of the record tells. Nor is a value tried out that the board shows anyway: it would hide
 * what others choose later.
 */
export function reconcile(layers: SettingsLayers, wall: Wall): SettingsLayers {
  const { processing, pending, savedAt } = layers;
  const isRecent = savedAt !== undefined && Date.parse(wall.updated_at) >= Date.parse(savedAt);
  const processed = isRecent ? {} : omitPendingChanges(layers.processed, wall);
  const committed = { ...wall, ...processed, ...processing, ...pending };
  const preview = omitPendingChanges(layers.preview, committed);
  const isSame =
    fieldsOf(processed).length === fieldsOf(layers.processed).length &&
    fieldsOf(preview).length === fieldsOf(layers.preview).length;
  return isSame ? layers : { ...layers, processed, preview };
}
