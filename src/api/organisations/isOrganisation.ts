import type { SelectedTenant } from '@/core/connection/connectionConfig';

/** Whether somebody works in an organisation of their own: the main site can be selected like one. */
export const isOrganisation = (tenant: SelectedTenant | null): boolean =>
  tenant !== null && tenant.isNative !== true;
