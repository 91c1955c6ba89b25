export type WallAccessPrivacy =
  | { type: 'private' | 'public' }
  | { type: 'passwordProtected'; password: string }
  | { type: 'secret'; loggedInUsersOnly: boolean }
  | { type: 'orgWide'; displayInOrgDashboard: boolean }
  | { type: 'libraryWide'; listed: boolean };

type ApiPrivacy = { privacyType?: string; password?: string | null };

/** Returns undefined for an unknown type of privacy. */
export function convertFromApiWallAccessToNativePrivacy({
  privacyType,
  password,
}: ApiPrivacy): WallAccessPrivacy | undefined {
  switch (privacyType) {
    case 'private':
    case 'public':
      return { type: privacyType };
    case 'org_wide_listed':
    case 'org_wide_unlisted':
      return { type: 'orgWide', displayInOrgDashboard: privacyType === 'org_wide_listed' };
    case 'secret':
    case 'logged_in_users_only':
      return { type: 'secret', loggedInUsersOnly: privacyType === 'logged_in_users_only' };
    case 'password_protected':
      return { type: 'passwordProtected', password: password ?? '' };
    case 'library_wide_listed':
    case 'library_wide_unlisted':
      return { type: 'libraryWide', listed: privacyType === 'library_wide_listed' };
  }
}

export function convertFromNativeWallAccessPrivacyToApi(privacy: WallAccessPrivacy): ApiPrivacy {
  switch (privacy.type) {
    case 'private':
    case 'public':
      return { privacyType: privacy.type, password: null };
    case 'orgWide':
      return {
        privacyType: privacy.displayInOrgDashboard ? 'org_wide_listed' : 'org_wide_unlisted',
        password: null,
      };
    case 'secret':
      return {
        privacyType: privacy.loggedInUsersOnly ? 'logged_in_users_only' : 'secret',
        password: null,
      };
    case 'passwordProtected':
      return { privacyType: 'password_protected', password: privacy.password };
    case 'libraryWide':
      return {
        privacyType: privacy.listed ? 'library_wide_listed' : 'library_wide_unlisted',
        password: null,
      };
    default:
      return { password: null };
  }
}
