import { z } from 'zod';

const testUserMatcher = z.union([
  z.object({ matchType: z.literal('pattern'), pattern: z.string() }),
  z.object({ matchType: z.literal('exact'), values: z.array(z.string()) }),
]);

/** Who tries out what, by e-mail address, as remote configuration tells it. */
export const testUserGroups = z.object({
  groups: z.array(
    z.object({
      groupId: z.string(),
      extends: z.string().optional(),
      matchers: z.array(testUserMatcher),
    }),
  ),
});

export type TestUserGroups = z.infer<typeof testUserGroups>;
type TestUserGroup = TestUserGroups['groups'][number];
type TestUserMatcher = TestUserGroup['matchers'][number];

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
