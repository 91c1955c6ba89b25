import type { WallAccessPrivacy } from '@/api/boards/privacy';
import type { PrivacyOption } from '@/surface/settings/privacyOptions';
import {
  type AccessChanges,
  canChangeSecondaryOption,
  getInitialPrivacy,
  addAccessChange,
  limitPermission,
} from './accessChanges';

const saved: AccessChanges = {
  privacy: { type: 'passwordProtected', password: 's3cret' },
  permission: 'read',
};

it('drops a change that restores the saved value', () => {
  const withPassword = addAccessChange(
    {},
    { privacy: getInitialPrivacy('passwordProtected') },
    saved,
  );
  expect(withPassword).toEqual({ privacy: { type: 'passwordProtected', password: '' } });
  const withBoth = addAccessChange(withPassword, { permission: 'edit' }, saved);
  expect(addAccessChange(withBoth, { privacy: saved.privacy }, saved)).toEqual({
    permission: 'edit',
  });
});

it.each<[WallAccessPrivacy | undefined, AccessChanges['permission']]>([
  [undefined, undefined],
  [{ type: 'orgWide', displayInOrgDashboard: true }, undefined],
  [{ type: 'private' }, 'edit'],
  [{ type: 'public' }, 'edit'],
])(
  'lets everyone administer a board only within an organisation (%j: %s)',
  (privacy, permission) => {
    const changes = limitPermission({ privacy }, { ...saved, permission: 'administer' });
    expect(changes.permission).toBe(permission);
  },
);

it('does not let strangers administer a board after the user has returned to its saved privacy', () => {
  const library = { privacy: getInitialPrivacy('libraryWide'), permission: 'administer' } as const;
  const choices = addAccessChange(library, { privacy: saved.privacy }, saved);
  expect(limitPermission(choices, saved)).toEqual({ permission: 'edit' });
  expect(limitPermission(choices, { ...saved, permission: 'edit' })).toEqual({});
});

it.each<[WallAccessPrivacy | undefined, boolean]>([
  [{ type: 'orgWide', displayInOrgDashboard: true }, true],
  [{ type: 'secret', loggedInUsersOnly: true }, false],
  [undefined, false],
])(
  "uses the organisation's default privacy only if it has the selected type",
  (organisationDefault, displayInOrgDashboard) => {
    expect(getInitialPrivacy('orgWide', organisationDefault)).toEqual({
      type: 'orgWide',
      displayInOrgDashboard,
    });
  },
);

it.each<[string, boolean, PrivacyOption[] | undefined]>([
  ['the options are unknown', false, undefined],
  [
    'only the current option exists',
    false,
    [{ name: 'secret', loggedInUsersOnly: false, canSet: true }],
  ],
  [
    'the other option is not allowed',
    false,
    [{ name: 'secret', loggedInUsersOnly: true, canSet: false }],
  ],
  [
    'the other option is allowed',
    true,
    [{ name: 'secret', loggedInUsersOnly: true, canSet: true }],
  ],
])('when %s, the user can change the secondary option: %s', (_, canChange, options) => {
  expect(canChangeSecondaryOption({ type: 'secret', loggedInUsersOnly: false }, options)).toBe(
    canChange,
  );
});
