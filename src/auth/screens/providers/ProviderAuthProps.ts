import type { LoginMode } from '@/core/navigation/routes';
import type { TenantRecord } from '@/records/TenantRecord';

export type ProviderAuthProps = {
  loginMode?: LoginMode;
  /** Defaults to the main site. */
  tenantData?: TenantRecord;
};
