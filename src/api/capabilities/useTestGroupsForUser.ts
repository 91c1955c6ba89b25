import { useSelector } from 'react-redux';
import {
  groupsOfUser,
  testUserGroups,
  type TestUserGroups,
} from '@/core/capabilities/testUserGroups';
import { useRemoteConfig } from '@/core/remoteConfig/useRemoteConfig';
import { selectCurrentUser } from '@/core/store/selectors';
import { useCurrentUser } from '../people/useCurrentUser';

const noGroups: TestUserGroups = { groups: [] };

export function useTestGroupsForUser(email?: string) {
  const signedInUser = useSelector(selectCurrentUser);
  const address = email ?? signedInUser?.email;
  const allGroups = useRemoteConfig('test_user_groups', testUserGroups, noGroups);
  const groups = groupsOfUser(allGroups, address);
  return { groups, isUserInGroup: (groupId: string) => groups.includes(groupId) };
}

export function useIsUserEnrolledInBeta(): boolean {
  const { user } = useCurrentUser();
  const { isUserInGroup } = useTestGroupsForUser();
  return Boolean(user?.beta) || isUserInGroup('beta');
}
