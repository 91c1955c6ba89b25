import { isOwnAddress } from '@/core/connection/headersFor';
import type { StoredUser } from '@/core/store/appState';
import type { Board } from './Board';

type MaybeBoard = Board | null | undefined;
type MaybeUser = StoredUser | null | undefined;

// These helpers read a mask as a level: whatever lies above reading may write.
const mayWrite = (mask = 0) => mask > 1;
const administrator = 8;

const maskOf = (user: MaybeUser, users: Record<string, number> = {}) =>
  user?.id ? users[user.id] : undefined;

export function isCorkelWritable(corkel: MaybeBoard, user: MaybeUser): boolean {
  const builderId = corkel?.builder?.id;
  if (!builderId) {
    console.warn('[Corkel] is corkel writable failed:', { corkel, user });
    return false;
  }
  if (user?.id === builderId) return true;
  const policy = corkel.privacy_policy;
  if (!policy) return false;
  return (
    mayWrite(policy.public_access) ||
    (mayWrite(policy.tenant_access) && Boolean(user?.registered_at)) ||
    mayWrite(maskOf(user, policy.users))
  );
}

/**
 * Whether a board lies outside of the service, as one behind a scanned code can. Its number and its people's numbers
 * are then those of others here: nothing that goes by number may be done with it.
 */
export function isForeignBoard({ links }: Board): boolean {
  return [links?.show, links?.app].some(
    (link) => link && !(URL.canParse(link) && isOwnAddress(link)),
  );
}

export function isUserAdmin(corkel: MaybeBoard, user: MaybeUser): boolean {
  if (corkel && isForeignBoard(corkel)) return false;
  console.log('[Corkel] Checking if user is admin:', { corkel, user });
  if (user?.role === 'admin') return true;
  const builderId = corkel?.builder?.id;
  if (!builderId || !user) {
    console.warn('[Corkel] is user admin check failed:', { corkel, user });
    return false;
  }
  return user.id === builderId || maskOf(user, corkel.privacy_policy?.users) === administrator;
}

/** Whether the board names the user among its members, whatever they may do. */
export function isUserContributor(corkel: MaybeBoard, user: MaybeUser): boolean {
  const isContributor = maskOf(user, corkel?.privacy_policy?.users) !== undefined;
  console.log('[Corkel] is user contributor:', isContributor);
  return isContributor;
}

export const isUserGuest = (user: MaybeUser): boolean => !user?.id;

const mainSiteId = 1;

export const isTenanted = (corkel: MaybeBoard): boolean => corkel?.tenant_id !== mainSiteId;
