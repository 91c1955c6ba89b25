import { mainSiteId } from '@/core/connection/connectionConfig';
import type { StoredUser } from '@/core/store/appSlice';
import type { Board } from './Board';

type MaybeBoard = Board | null | undefined;
type MaybeUser = StoredUser | null | undefined;

// A permission mask of 1 means that the user can only read. All higher masks include permission to write.
const mayWrite = (mask = 0) => mask > 1;
const adminMask = 8;

const getPermissionMask = (user: MaybeUser, users: Record<string, number> = {}) =>
  user?.id ? users[user.id] : undefined;

export function isCorkelWritable(corkel: MaybeBoard, user: MaybeUser): boolean {
  const builderId = corkel?.builder?.id;
  if (!builderId) {
    console.warn('[Corkel] is corkel writable failed:', corkel?.id);
    return false;
  }
  if (user?.id === builderId) return true;
  const policy = corkel.privacy_policy;
  if (!policy) return false;
  return (
    mayWrite(policy.public_access) ||
    (mayWrite(policy.tenant_access) && Boolean(user?.registered_at)) ||
    mayWrite(getPermissionMask(user, policy.users))
  );
}

export function isUserAdmin(corkel: MaybeBoard, user: MaybeUser): boolean {
  if (user?.role === 'admin') return true;
  const builderId = corkel?.builder?.id;
  if (!builderId || !user) return false;
  return (
    user.id === builderId || getPermissionMask(user, corkel.privacy_policy?.users) === adminMask
  );
}

/** Whether the user is a member of the board. Members without any permissions count too. */
export function isUserContributor(corkel: MaybeBoard, user: MaybeUser): boolean {
  return getPermissionMask(user, corkel?.privacy_policy?.users) !== undefined;
}

export const isUserGuest = (user: MaybeUser): boolean => !user?.id;

export const isTenanted = (corkel: MaybeBoard): boolean => corkel?.tenant_id !== mainSiteId;
