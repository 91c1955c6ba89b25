import { systemName } from '@/platform/device';
import { readRemoteValue } from '../remoteConfig/remoteConfig';
import { selectCurrentUser } from '../store/selectors';
import { getStore } from '../store/store';
import { Capabilities, type CapabilityName } from './Capabilities';
import { CapabilityOverrideStore, overrideOf } from './CapabilityOverrideStore';
import { resolveCapability } from './resolveCapability';
import { groupsOfUser, testUserGroups, type TestUserGroups } from './testUserGroups';

/**
 * Returns whether a feature flag is on for the current user. Use this outside React, and `useHasCapability` in
 * components.
 */
export function hasCapability(name: CapabilityName): boolean {
  const user = selectCurrentUser(getStore().getState());
  const groups = groupsOfUser(readTestUserGroups(), user?.email);
  const resolution = resolveCapability(Capabilities[name], {
    override: overrideOf(CapabilityOverrideStore.getState(), name),
    user: { groups, isEnrolledInBeta: Boolean(user?.beta) || groups.includes('beta') },
    system: systemName,
  });
  return resolution.hasCapability;
}

function readTestUserGroups(): TestUserGroups {
  try {
    return testUserGroups.parse(JSON.parse(readRemoteValue('test_user_groups', 'string') ?? ''));
  } catch {
    return { groups: [] }; // the value is missing or invalid
  }
}
