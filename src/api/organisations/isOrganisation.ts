import type { SelectedTenant } from '@/core/connection/connectionConfig';

/** Returns whether a tenant is an organisation. The main site is a tenant too, but not an organisation. */
export const isOrganisation = (tenant: SelectedTenant | null): boolean =>
  tenant !== null && tenant.isNative !== true;
