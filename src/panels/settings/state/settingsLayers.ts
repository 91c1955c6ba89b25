import type { Wall } from '@/records/Wall';
import { isByReactions } from '../boardSettings';
import { hear, lostChanges, type Save, writtenAt } from './lostChanges';
import { isEmpty, omitPendingChanges, settingsOf, type WallChanges, without } from './wallChanges';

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
  const { processing } = layers;
  const lost = without(lostChanges(layers.saves, wall), (field) => field in processing);
  const saves = hear(layers.saves, wall);
  const pending = isEmpty(lost) ? layers.pending : { ...lost, ...layers.pending };

  const savedAt = saves.at(-1)?.savedAt;
  const isRecent = savedAt !== undefined && writtenAt(wall) >= savedAt;
  const board = settingsOf(wall);
  const processed = isRecent
    ? without(layers.processed, () => true)
    : omitPendingChanges(layers.processed, board);
  const committed = { ...board, ...processed, ...processing, ...pending };
  const preview = withoutLostOrder(omitPendingChanges(layers.preview, committed), committed);

  const isSame =
    saves === layers.saves && processed === layers.processed && preview === layers.preview;
  return isSame ? layers : { ...layers, saves, pending, processed, preview };
}

/** An order by reactions can be tried out only as long as there are some. */
const withoutLostOrder = (tried: WallChanges, { is_reactable, reaction_data }: WallChanges) =>
  isByReactions(tried.sort_by) && !(is_reactable && reaction_data)
    ? without(tried, (field) => field === 'sort_by')
    : tried;
