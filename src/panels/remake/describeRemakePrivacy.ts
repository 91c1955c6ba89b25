import { __ } from '@/i18n/runtime';
import type { Wall } from '@/records/Wall';

/** Describes who will be able to see the remake if the board's members and privacy are copied. */
export function describeRemakePrivacy({ privacy_policy: policy }: Partial<Wall>): string {
  if (!policy) return __('Error loading privacy.');
  if (policy.is_listed) {
    return __('New corkel will be public. It will be shared with the same people.');
  }
  if (policy.password_protected) return __('New corkel will be password protected.');
  if (policy.tenant_access === 0) {
    return policy.public_access === 0
      ? __('New corkel will be private. It will be shared with the same people.')
      : __('New corkel will be secret.');
  }
  return policy.members_only
    ? __('New corkel will be secret. It will be shared with the same people.')
    : __('New corkel will viewable organization-wide. It will be shared with the same people.');
}
