import type { WallAccess } from '@/api/boards/access';
import type { WallAccessPrivacy } from '@/api/boards/privacy';
import { isEqual } from '@/core/isEqual';
import type { PrivacyOption } from '@/surface/settings/privacyOptions';
import type { PrivacyType } from '../access/useGetPrivacyDetails';

export type AccessChanges = Partial<Pick<WallAccess, 'privacy' | 'permission'>>;

/**
 * Adds a change to the unsaved ones. Drops settings that are back at their saved value, because there is nothing to
 * save.
 */
export function addAccessChange(
  pending: AccessChanges,
  change: AccessChanges,
  saved: AccessChanges,
): AccessChanges {
  const { privacy, permission } = { ...pending, ...change };
  return {
    ...(privacy && !isEqual(privacy, saved.privacy) && { privacy }),
    ...(permission && permission !== saved.permission && { permission }),
  };
}

/**
 * Everyone in an organisation or a library can be allowed to administer a board. If the user opens such a board to
 * others, lowers the permission so that strangers can't delete the board. Also lowers it if the board becomes private,
 * because this permission is the default for new members, who can be strangers.
 */
export function limitPermission(changes: AccessChanges, saved: AccessChanges): AccessChanges {
  const { privacy, permission } = { ...saved, ...changes };
  const isOpenedToOthers =
    (changes.privacy || changes.permission) &&
    permission === 'administer' &&
    !isForMembers(privacy);
  return isOpenedToOthers ? addAccessChange(changes, { permission: 'edit' }, saved) : changes;
}

export const isForMembers = (privacy?: WallAccessPrivacy) =>
  privacy?.type === 'orgWide' || privacy?.type === 'libraryWide';

/** Returns the default settings of a privacy type that the user has just selected. */
export function getInitialPrivacy(
  type: PrivacyType,
  organisationDefault?: WallAccessPrivacy,
): WallAccessPrivacy {
  switch (type) {
    case 'orgWide':
      return organisationDefault?.type === 'orgWide'
        ? organisationDefault
        : { type, displayInOrgDashboard: false };
    case 'secret':
      return { type, loggedInUsersOnly: false };
    case 'passwordProtected':
      return { type, password: '' };
    case 'libraryWide':
      return { type, listed: false };
    default:
      return { type };
  }
}

/**
 * Returns whether the user can toggle the extra option of this privacy setting, for example "Logged in visitors only".
 * `options` lists the setting twice, with the extra option on and off, so check the entry with the other value.
 */
export function canChangeSecondaryOption(
  privacy: WallAccessPrivacy,
  options: readonly PrivacyOption[] = [],
): boolean {
  return options.some(({ name, canSet, ...details }) => {
    if (name !== privacy.type || !canSet) return false;
    return !isEqual({ type: name, ...details }, privacy);
  });
}
