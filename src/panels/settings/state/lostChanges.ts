import { isEqual } from '@/core/isEqual';
import { readWall, type Wall } from '@/records/Wall';
import { fieldsOf, settingsOf, type WallChanges, without } from './wallChanges';

/** What somebody has changed about a board, and what tells whether others know of that. Times are the service's. */
export type Save = {
  changes: WallChanges;
  savedAt: number;
  /** All settings as they were without these changes. */
  before: WallChanges;
  /** All settings as they were heard of last, at first in the answer. */
  latest: WallChanges;
  latestAt: number;
};

/** Of changes to which the service has agreed: with the board from before that, and as the service had it then. */
export function createSave(changes: WallChanges, before: Wall, after: Wall): Save {
  const latest = read(after);
  const savedAt = writtenAt(after);
  const replaced = without(read(before), (field) => !(field in changes));
  return { changes, savedAt, before: { ...latest, ...replaced }, latest, latestAt: savedAt };
}

/** In milliseconds: nobody waits longer for an answer. */
const longestSave = 30_000;

/**
 * What a board has lost of these saves. It is saved whole, so that whoever has read it before such a save and writes it
 * after that brings the old values back, without knowing. Such a record has a change of its own, and nothing of what came
 * with the save or later. Any other one takes back on purpose what it lacks.
 */
export function lostChanges(saves: Save[], wall: Wall): WallChanges {
  const followed = saves.filter(
    ({ savedAt, latestAt }) =>
      writtenAt(wall) > latestAt && writtenAt(wall) - savedAt < longestSave,
  );
  if (followed.length === 0) return {};

  const present = read(wall);
  const has = (settings: WallChanges, field: keyof WallChanges) =>
    isEqual(settings[field], present[field]);
  const hasOwnChange = followed.every(({ before }) =>
    fieldsOf(present).some((field) => !has(before, field)),
  );
  if (!hasOwnChange) return {};

  const saved: WallChanges = Object.assign({}, ...saves.map(({ changes }) => changes));
  const undone = followed.flatMap(({ changes, before, latest }) => {
    const isKnown = fieldsOf(before).some(
      (field) => !has(before, field) && (has(latest, field) || has(saved, field)),
    );
    const isUndone = (field: keyof WallChanges) => has(before, field) && !has(latest, field);
    return isKnown ? [] : fieldsOf(changes).filter(isUndone);
  });
  return without(saved, (field) => has(saved, field) || !undone.includes(field));
}

/** The saves once this record of the board was looked at: each one is judged once. */
export function hear(saves: Save[], wall: Wall): Save[] {
  const latestAt = writtenAt(wall);
  if (!saves.some((save) => save.latestAt < latestAt)) return saves;
  const latest = read(wall);
  return saves.map((save) => (save.latestAt < latestAt ? { ...save, latest, latestAt } : save));
}

export const writtenAt = ({ updated_at }: Wall) => Date.parse(updated_at);

/** Records come in several forms: some have more in a background, say, than the app knows. */
const read = (wall: Wall) => settingsOf(readWall(wall) ?? {});
