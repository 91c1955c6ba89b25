import type { WallAccess } from '@/api/boards/access';
import type { WallAccessPrivacy } from '@/api/boards/privacy';
import { isEqual } from '@/core/isEqual';
import type { PrivacyOption } from '@/surface/settings/privacyOptions';
import type { PrivacyType } from '../access/useGetPrivacyDetails';

/** What somebody has chosen and not saved yet. */
export type AccessChanges = Partial<Pick<WallAccess, 'privacy' | 'permission'>>;

/** Adds a change. What is back to what is saved is none. */
export function recordChange(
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

/** What a kind of privacy begins with. An organisation can have its own habit. */
export function privacyToBegin(type: PrivacyType, habit?: WallAccessPrivacy): WallAccessPrivacy {
  switch (type) {
    case 'orgWide':
      return habit?.type === 'orgWide' ? habit : { type, displayInOrgDashboard: false };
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

/** Whether the other shade of this privacy may be set, too. */
export function canChangeShade(
  privacy: WallAccessPrivacy,
  options: readonly PrivacyOption[] = [],
): boolean {
  return options.some(({ name, canSet, ...shade }) => {
    if (name !== privacy.type || !canSet) return false;
    return !isEqual({ type: name, ...shade }, privacy);
  });
}
