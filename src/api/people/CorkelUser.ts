import { mainSiteId } from '@/core/connection/connectionConfig';
import type { StoredUser } from '@/core/store/appState';

const organisers = ['teacher', 'admin', 'owner'];

export const CorkelUser = {
  /** Whether somebody runs an organisation other than the public service's own one. */
  isNonNativeAdmin: (user?: Pick<StoredUser, 'tenant_id' | 'role'> | null): boolean =>
    Boolean(user && user.tenant_id !== mainSiteId && organisers.includes(user.role ?? '')),
};
