import type { SelectedTenant } from '@/core/connection/connectionConfig';

/** Whether the selected tenant is an organisation. The main site is a tenant too. */
export const isOrganisation = (tenant: SelectedTenant | null): boolean =>
  tenant !== null && tenant.isNative !== true;
