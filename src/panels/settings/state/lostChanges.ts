import { isEqual } from '@/core/isEqual';
import { readWall, type Wall } from '@/records/Wall';
import { fieldsOf, settingsOf, type WallChanges, without } from './wallChanges';

/** What somebody has changed about a board, with the board before that and as the service had it then. */
export type Save = { changes: WallChanges; before: Wall; after: Wall };

/** In milliseconds: nobody waits longer for an answer. */
const longestSave = 30_000;

/**
 * What a board has lost of these saves. It is saved whole, so that whoever has read it before such a save and writes it
 * after that brings the old values back, without knowing. That shows by a change of their own that comes with them:
 * somebody who takes back a change on purpose does nothing else in the same moment.
 */
export function lostChanges(saves: Save[], wall: Wall): WallChanges {
  const followed = saves.filter(({ after }) => {
    const passed = Date.parse(wall.updated_at) - Date.parse(after.updated_at);
    return passed > 0 && passed < longestSave;
  });
  if (followed.length === 0) return {};

  const present = read(wall);
  const saved: WallChanges = Object.assign({}, ...followed.map(({ changes }) => changes));
  const has = (settings: WallChanges, field: keyof WallChanges) =>
    isEqual(settings[field], present[field]);
  const undone = followed.flatMap((save) => {
    const [before, after] = [read(save.before), read(save.after)];
    const hasOtherChange = fieldsOf(present).some(
      (field) => ![before, after, saved].some((settings) => has(settings, field)),
    );
    return hasOtherChange ? fieldsOf(save.changes).filter((field) => has(before, field)) : [];
  });
  return without(saved, (field) => has(saved, field) || !undone.includes(field));
}

/** Records come in several forms: some have more in a background, say, than the app knows. */
const read = (wall: Wall) => settingsOf(readWall(wall) ?? {});
