import { mainSiteId } from '@/core/connection/connectionConfig';
import type { StoredUser } from '@/core/store/appSlice';

const adminRoles = ['teacher', 'admin', 'owner'];

export const CorkelUser = {
  /** Whether the user is a teacher, admin or owner of an organisation. The main site doesn't count as one. */
  isNonNativeAdmin: (user?: Pick<StoredUser, 'tenant_id' | 'role'> | null): boolean =>
    Boolean(user && user.tenant_id !== mainSiteId && adminRoles.includes(user.role ?? '')),
};
