import type { WallAccessPrivacy } from '@/api/boards/privacy';
import type { PrivacyOption } from '@/surface/settings/privacyOptions';
import { type AccessChanges, canChangeShade, privacyToBegin, recordChange } from './accessChanges';

const saved: AccessChanges = {
  privacy: { type: 'passwordProtected', password: 's3cret' },
  permission: 'read',
};

it('forgets what is back to what is saved', () => {
  const begun = recordChange({}, { privacy: privacyToBegin('passwordProtected') }, saved);
  expect(begun).toEqual({ privacy: { type: 'passwordProtected', password: '' } });
  const both = recordChange(begun, { permission: 'edit' }, saved);
  expect(recordChange(both, { privacy: saved.privacy }, saved)).toEqual({ permission: 'edit' });
});

it.each<[WallAccessPrivacy | undefined, boolean]>([
  [{ type: 'orgWide', displayInOrgDashboard: true }, true],
  [{ type: 'secret', loggedInUsersOnly: true }, false],
  [undefined, false],
])('begins an organisation-wide board as its people do', (habit, displayInOrgDashboard) => {
  expect(privacyToBegin('orgWide', habit)).toEqual({ type: 'orgWide', displayInOrgDashboard });
});

it.each<[string, boolean, PrivacyOption[] | undefined]>([
  ['the options are unknown', false, undefined],
  [
    'only the present shade is there',
    false,
    [{ name: 'secret', loggedInUsersOnly: false, canSet: true }],
  ],
  [
    'the other one is not allowed',
    false,
    [{ name: 'secret', loggedInUsersOnly: true, canSet: false }],
  ],
  ['the other one is allowed', true, [{ name: 'secret', loggedInUsersOnly: true, canSet: true }]],
])('while %s, the shade can change: %s', (_, canChange, options) => {
  expect(canChangeShade({ type: 'secret', loggedInUsersOnly: false }, options)).toBe(canChange);
});
