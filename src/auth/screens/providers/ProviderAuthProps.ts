import type { LoginMode } from '@/core/navigation/routes';
import type { TenantRecord } from '@/records/TenantRecord';

export type ProviderAuthProps = {
  loginMode?: LoginMode;
  /** Without one the account is the main site's. */
  tenantData?: TenantRecord;
};
