import { isEqual } from '@/core/isEqual';
import { parseWall, type Wall } from '@/records/Wall';
import { getFields, getWallSettings, type WallChanges, omitFields } from './wallChanges';

/** A successful save, with the data needed to detect whether another client has overwritten it. */
export type SaveRecord = {
  changes: WallChanges;
  savedAt: number;
  /** What the settings would be without these changes. */
  before: WallChanges;
  /** The settings in the newest version of the board. At first, this is the response to the save. */
  latest: WallChanges;
  latestAt: number;
};

/** `before` is the board without the changes, and `after` is the service's response. */
export function createSaveRecord(changes: WallChanges, before: Wall, after: Wall): SaveRecord {
  const latest = readSettings(after);
  const savedAt = getUpdateTime(after);
  const replaced = omitFields(readSettings(before), (field) => !(field in changes));
  return { changes, savedAt, before: { ...latest, ...replaced }, latest, latestAt: savedAt };
}

/**
 * The time limit of a request, in milliseconds. If a client overwrites our changes later than this, it did so on
 * purpose, because it must have loaded them first.
 */
const requestTimeLimit = 30_000;

/**
 * Returns our saved changes that another client has overwritten by accident. This happens because clients save the
 * whole board: a client that loaded the board before our save restores the old values.
 *
 * It's no accident if the other save still contains some of our changes, or if it does nothing but revert them. In both
 * cases, the other client must have loaded our changes.
 */
export function findOverwrittenChanges(saves: SaveRecord[], wall: Wall): WallChanges {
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
  return omitFields(saved, (field) => matches(saved, field) || !overwritten.includes(field));
}

/** Records the newest version of the board so that each version is checked for lost changes only once. */
export function updateLatestSettings(saves: SaveRecord[], wall: Wall): SaveRecord[] {
  const latestAt = getUpdateTime(wall);
  if (!saves.some((save) => save.latestAt < latestAt)) return saves;
  const latest = readSettings(wall);
  return saves.map((save) => (save.latestAt < latestAt ? { ...save, latest, latestAt } : save));
}

export const getUpdateTime = ({ updated_at }: Wall) => Date.parse(updated_at);

/** Drops fields that the app doesn't know, such as extra fields in `background`, so that settings can be compared. */
const readSettings = (wall: Wall) => getWallSettings(parseWall(wall) ?? {});
