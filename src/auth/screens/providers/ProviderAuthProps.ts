import type { LoginMode } from '@/core/navigation/routes';
import type { TenantRecord } from '@/records/TenantRecord';
import type { BusyCallbacks } from '../useBusyOverlay';

export type ProviderAuthProps = BusyCallbacks & {
  loginMode?: LoginMode;
  /** Without one the account is the main site's. */
  tenantData?: TenantRecord;
};
