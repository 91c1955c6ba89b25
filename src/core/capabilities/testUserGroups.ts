type TestUserMatcher =
  { matchType: 'pattern'; pattern: string } | { matchType: 'exact'; values: string[] };
type TestUserGroup = { groupId: string; extends?: string; matchers: TestUserMatcher[] };

/** Groups of test users, from the remote configuration. A user belongs to a group if their email address matches. */
export type TestUserGroups = { groups: TestUserGroup[] };

// Validated by hand, because the signed-out screens need these groups and loading Zod would delay them.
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
    if (!isListOf(value?.groups, isGroup)) throw new Error('Invalid groups of test users');
    return value;
  },
};

export function groupsOfUser({ groups }: TestUserGroups, email?: string | null): string[] {
  if (!email) return [];
  const byId = new Map(groups.map((group) => [group.groupId, group]));

  const isMember = (group: TestUserGroup | undefined, visited: TestUserGroup[] = []): boolean => {
    // Groups can extend each other in a cycle, so stop at a group that was already visited.
    if (!group || visited.includes(group)) return false;
    return (
      group.matchers.some((matcher) => matches(matcher, email)) ||
      (group.extends !== undefined && isMember(byId.get(group.extends), [...visited, group]))
    );
  };
  return [...byId.values()].filter((group) => isMember(group)).map((group) => group.groupId);
}

function matches(matcher: TestUserMatcher, email: string) {
  if (matcher.matchType === 'exact') return matcher.values.includes(email);
  try {
    return new RegExp(matcher.pattern).test(email);
  } catch {
    return false; // an invalid pattern must not crash the app
  }
}
