import type { Wall } from '@/records/Wall';
import { isSortedByReactions } from '../boardSettings';
import {
  updateLatestSettings,
  findOverwrittenChanges,
  type SaveRecord,
  getUpdateTime,
} from './findOverwrittenChanges';
import {
  isEmpty,
  omitPendingChanges,
  getWallSettings,
  type WallChanges,
  omitFields,
} from './wallChanges';

/** The user's changes to a board, from saved ones to previews. Later layers override earlier ones. */
export type SettingsLayers = {
  /** Saved, but not yet in the newest version of the board that the app has received. */
  processed: WallChanges;
  /** Sent to the service, which hasn't responded yet. */
  processing: WallChanges;
  /** Waiting to be sent. */
  pending: WallChanges;
  /** Shown on the board, but not saved until the user commits them. */
  preview: WallChanges;
  /** Saves that the service has accepted, oldest first. */
  saves: SaveRecord[];
};

export const emptyLayers: SettingsLayers = {
  processed: {},
  processing: {},
  pending: {},
  preview: {},
  saves: [],
};

export const addPreview = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  preview: { ...layers.preview, ...changes },
});

export const moveToPending = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  preview: omitFields(layers.preview, (field) => field in changes),
  pending: { ...layers.pending, ...changes },
});

export const moveToProcessing = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  preview: omitPendingChanges(layers.preview, changes),
  pending: omitPendingChanges(layers.pending, changes),
  processing: { ...layers.processing, ...changes },
});

export const removeFromProcessing = (
  layers: SettingsLayers,
  changes: WallChanges,
): SettingsLayers => ({
  ...layers,
  processing: omitPendingChanges(layers.processing, changes),
});

export const moveToProcessed = (layers: SettingsLayers, save: SaveRecord): SettingsLayers => ({
  ...removeFromProcessing(layers, save.changes),
  processed: { ...layers.processed, ...save.changes },
  saves: [...layers.saves, save],
});

/**
 * Updates the layers when the app receives a newer version of the board:
 *
 * - Removes the saved changes that the board now contains. If the board already includes the last save, removes all of
 *   them, because the service may have stored different values, such as a shortened text.
 * - Removes previews that equal the board's values, because they would hide later changes by other users.
 * - If another client has overwritten our changes by accident, adds them to `pending` to save them again.
 */
export function reconcile(layers: SettingsLayers, wall: Wall): SettingsLayers {
  const { processing } = layers;
  const lost = omitFields(
    findOverwrittenChanges(layers.saves, wall),
    (field) => field in processing,
  );
  const saves = updateLatestSettings(layers.saves, wall);
  const pending = isEmpty(lost) ? layers.pending : { ...lost, ...layers.pending };

  const savedAt = saves.at(-1)?.savedAt;
  const isRecent = savedAt !== undefined && getUpdateTime(wall) >= savedAt;
  const board = getWallSettings(wall);
  const processed = isRecent
    ? omitFields(layers.processed, () => true)
    : omitPendingChanges(layers.processed, board);
  const committed = { ...board, ...processed, ...processing, ...pending };
  const preview = dropReactionSort(omitPendingChanges(layers.preview, committed), committed);

  const isSame =
    saves === layers.saves && processed === layers.processed && preview === layers.preview;
  return isSame ? layers : { ...layers, saves, pending, processed, preview };
}

/** If posts can no longer be sorted by reactions, removes that sort order from the preview. */
const dropReactionSort = (previewed: WallChanges, { is_reactable, reaction_data }: WallChanges) =>
  isSortedByReactions(previewed.sort_by) && !(is_reactable && reaction_data)
    ? omitFields(previewed, (field) => field === 'sort_by')
    : previewed;
