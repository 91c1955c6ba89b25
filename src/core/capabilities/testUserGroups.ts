type TestUserMatcher =
  { matchType: 'pattern'; pattern: string } | { matchType: 'exact'; values: string[] };
type TestUserGroup = { groupId: string; extends?: string; matchers: TestUserMatcher[] };

/** Who tries out what, by e-mail address, as remote configuration tells it. */
export type TestUserGroups = { groups: TestUserGroup[] };

// Checked by hand: the signed-out screens need it, and they do without the large schema parser.
const isText = (value: unknown) => typeof value === 'string';
const isListOf = (value: unknown, isMember: (member: any) => boolean) =>
  Array.isArray(value) && value.every(isMember);

const isMatcher = (matcher: any) =>
  matcher?.matchType === 'pattern'
    ? isText(matcher.pattern)
    : matcher?.matchType === 'exact' && isListOf(matcher.values, isText);

const isGroup = (group: any) =>
  isText(group?.groupId) &&
  (group.extends === undefined || isText(group.extends)) &&
  isListOf(group.matchers, isMatcher);

export const testUserGroups = {
  parse(value: any): TestUserGroups {
    if (!isListOf(value?.groups, isGroup)) throw new Error('These are no groups of test users');
    return value;
  },
};

/** The ids of the groups that an address belongs to. */
export function groupsOfUser({ groups }: TestUserGroups, email?: string | null): string[] {
  if (!email) return [];
  const byId = new Map(groups.map((group) => [group.groupId, group]));

  const isMember = (group: TestUserGroup | undefined, asked: TestUserGroup[] = []): boolean => {
    // A group that extends itself, through however many others, matches nobody by that.
    if (!group || asked.includes(group)) return false;
    return (
      group.matchers.some((matcher) => matches(matcher, email)) ||
      (group.extends !== undefined && isMember(byId.get(group.extends), [...asked, group]))
    );
  };
  return [...byId.values()].filter((group) => isMember(group)).map((group) => group.groupId);
}

function matches(matcher: TestUserMatcher, email: string) {
  if (matcher.matchType === 'exact') return matcher.values.includes(email);
  try {
    return new RegExp(matcher.pattern).test(email);
  } catch {
    return false; // a mistyped pattern must not take the app down
  }
}
