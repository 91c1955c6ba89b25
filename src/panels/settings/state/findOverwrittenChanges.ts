import { isEqual } from '@/core/isEqual';
import { parseWall, type Wall } from '@/records/Wall';
import { getFields, getWallSettings, type WallChanges, without } from './wallChanges';

/** A user's saved changes to a board, with the data needed to detect whether another client has overwritten them. */
export type Save = {
  changes: WallChanges;
  savedAt: number;
  /** All settings as they would be without these changes. */
  before: WallChanges;
  /** All settings in the latest version of the board. At first, this is the response to the save. */
  latest: WallChanges;
  latestAt: number;
};

/**
 * Creates the record of a successful save. `before` is the board without the changes, and `after` is the service's
 * response.
 */
export function createSave(changes: WallChanges, before: Wall, after: Wall): Save {
  const latest = readSettings(after);
  const savedAt = getUpdateTime(after);
  const replaced = without(readSettings(before), (field) => !(field in changes));
  return { changes, savedAt, before: { ...latest, ...replaced }, latest, latestAt: savedAt };
}

/**
 * The time limit of a request, in milliseconds. If another client saves the board more than this long after us, it must
 * have loaded our changes first, so it didn't overwrite them by accident.
 */
const requestTimeLimit = 30_000;

/**
 * Returns our saved changes that another client has overwritten by accident. Clients save the whole board, so a client
 * that loaded the board before our save restores the old values.
 *
 * The other user must have known our changes if their save still contains some of them, or if it does nothing but
 * revert them. Such a save is no accident.
 */
export function findOverwrittenChanges(saves: Save[], wall: Wall): WallChanges {
  const recentSaves = saves.filter(
    ({ savedAt, latestAt }) =>
      getUpdateTime(wall) > latestAt && getUpdateTime(wall) - savedAt < requestTimeLimit,
  );
  if (recentSaves.length === 0) return {};

  const current = readSettings(wall);
  const matches = (settings: WallChanges, field: keyof WallChanges) =>
    isEqual(settings[field], current[field]);
  const hasOwnChange = recentSaves.every(({ before }) =>
    getFields(current).some((field) => !matches(before, field)),
  );
  if (!hasOwnChange) return {};

  const saved: WallChanges = Object.assign({}, ...saves.map(({ changes }) => changes));
  const overwritten = recentSaves.flatMap(({ changes, before, latest }) => {
    const hasOurChanges = getFields(before).some(
      (field) => !matches(before, field) && (matches(latest, field) || matches(saved, field)),
    );
    const isOverwritten = (field: keyof WallChanges) =>
      matches(before, field) && !matches(latest, field);
    return hasOurChanges ? [] : getFields(changes).filter(isOverwritten);
  });
  return without(saved, (field) => matches(saved, field) || !overwritten.includes(field));
}

/** Stores the latest version of the board in the saves so that each version is checked for lost changes only once. */
export function updateLatest(saves: Save[], wall: Wall): Save[] {
  const latestAt = getUpdateTime(wall);
  if (!saves.some((save) => save.latestAt < latestAt)) return saves;
  const latest = readSettings(wall);
  return saves.map((save) => (save.latestAt < latestAt ? { ...save, latest, latestAt } : save));
}

export const getUpdateTime = ({ updated_at }: Wall) => Date.parse(updated_at);

/** Returns the board's settings. Drops fields that the app doesn't know, such as extra fields in `background`. */
const readSettings = (wall: Wall) => getWallSettings(parseWall(wall) ?? {});
