import type { LoginMode } from '@/core/navigation/routes';
import type { TenantRecord } from '@/records/TenantRecord';

export type ProviderAuthProps = {
  loginMode?: LoginMode;
  /** The organisation to sign in to. Defaults to the main site. */
  tenantData?: TenantRecord;
};
