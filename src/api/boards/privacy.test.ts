import {
  convertFromApiWallAccessToNativePrivacy,
  convertFromNativeWallAccessPrivacyToApi,
} from './privacy';

it.each([
  ['private', null, { type: 'private' }],
  ['public', null, { type: 'public' }],
  ['org_wide_listed', null, { type: 'orgWide', displayInOrgDashboard: true }],
  ['org_wide_unlisted', null, { type: 'orgWide', displayInOrgDashboard: false }],
  ['secret', null, { type: 'secret', loggedInUsersOnly: false }],
  ['logged_in_users_only', null, { type: 'secret', loggedInUsersOnly: true }],
  ['password_protected', 'heron', { type: 'passwordProtected', password: 'heron' }],
  ['library_wide_listed', null, { type: 'libraryWide', listed: true }],
  ['library_wide_unlisted', null, { type: 'libraryWide', listed: false }],
] as const)('converts %s with the password %s to %j and back', (privacyType, password, privacy) => {
  expect(convertFromApiWallAccessToNativePrivacy({ privacyType, password })).toEqual(privacy);
  expect(convertFromNativeWallAccessPrivacyToApi(privacy)).toEqual({ privacyType, password });
});
