import type { Wall } from '@/records/Wall';
import { lostChanges, type Save } from './lostChanges';
import {
  fieldsOf,
  isEmpty,
  omitPendingChanges,
  settingsOf,
  type WallChanges,
  without,
} from './wallChanges';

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
  /** To which the service has agreed, the last one at the end. */
  saves: Save[];
};

export const noLayers: SettingsLayers = {
  processed: {},
  processing: {},
  pending: {},
  preview: {},
  saves: [],
};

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

export const refuse = (layers: SettingsLayers, changes: WallChanges): SettingsLayers => ({
  ...layers,
  processing: omitPendingChanges(layers.processing, changes),
});

export const settle = (layers: SettingsLayers, save: Save): SettingsLayers => ({
  ...refuse(layers, save.changes),
  processed: { ...layers.processed, ...save.changes },
  saves: [...layers.saves, save],
});

/**
 * Without what the board's record has by now. The service may have stored another value than was sent, a shorter text
 * for instance: then the time of the record tells. Nor is a value tried out that the board shows anyway: it would hide
 * what others choose later. What the board has lost again waits to be sent once more.
 */
export function reconcile(layers: SettingsLayers, wall: Wall): SettingsLayers {
  const { processing, pending, saves } = layers;
  const lost = without(lostChanges(saves, wall), (field) => field in processing);
  if (!isEmpty(lost)) {
    const again = { ...layers, processed: {}, pending: { ...lost, ...pending }, saves: [] };
    return reconcile(again, wall);
  }

  const savedAt = saves.at(-1)?.after.updated_at;
  const isRecent = savedAt !== undefined && Date.parse(wall.updated_at) >= Date.parse(savedAt);
  const board = settingsOf(wall);
  const processed = isRecent ? {} : omitPendingChanges(layers.processed, board);
  const committed = { ...board, ...processed, ...processing, ...pending };
  const preview = omitPendingChanges(layers.preview, committed);
  const isSame =
    fieldsOf(processed).length === fieldsOf(layers.processed).length &&
    fieldsOf(preview).length === fieldsOf(layers.preview).length;
  return isSame ? layers : { ...layers, processed, preview };
}
