import { groupsOfUser, testUserGroups } from './testUserGroups';

const pattern = (text: string) => ({ matchType: 'pattern' as const, pattern: text });
const exact = (...values: string[]) => ({ matchType: 'exact' as const, values });
const internal = { groupId: 'internal', matchers: [exact('ann@corkel.test')] };

it.each([
  ['an exact address', [internal], ['internal']],
  [
    'an address in a different case',
    [{ groupId: 'beta', matchers: [exact('Ann@corkel.test')] }],
    [],
  ],
  [
    'a pattern that matches only part of the address',
    [{ groupId: 'beta', matchers: [pattern('@corkel')] }],
    ['beta'],
  ],
  ['an invalid pattern', [{ groupId: 'beta', matchers: [pattern('(')] }, internal], ['internal']],
  [
    'a group that extends another',
    [{ groupId: 'beta', extends: 'internal', matchers: [] }, internal],
    ['beta', 'internal'],
  ],
  [
    'groups that extend each other',
    [
      { groupId: 'beta', extends: 'internal', matchers: [] },
      { groupId: 'internal', extends: 'beta', matchers: [] },
    ],
    [],
  ],
  ['a group that is listed twice', [internal, { groupId: 'internal', matchers: [] }], []],
])("returns the user's groups if the configuration contains %s", (_, groups, expected) => {
  expect(groupsOfUser({ groups }, 'ann@corkel.test')).toEqual(expected);
});

it.each([
  [null],
  [{ groups: null }],
  [{ groups: [{ groupId: 'beta' }] }],
  [{ groups: [internal, { groupId: 'beta', matchers: [{ matchType: 'exact', values: 'ann' }] }] }],
])('rejects %j as groups of test users', (value) => {
  expect(() => testUserGroups.parse(value)).toThrow();
});
