import type { SelectedTenant } from '@/core/connection/connectionConfig';

/** Returns false for the main site, which is a tenant but not an organisation. */
export const isOrganisation = (tenant: SelectedTenant | null): boolean =>
  tenant !== null && tenant.isNative !== true;
