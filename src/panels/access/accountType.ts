import { isOrganisation } from '@/api/organisations/isOrganisation';
import type { SelectedTenant } from '@/core/connection/connectionConfig';
import type { LibraryInfo } from '@/records/LibraryInfo';

/** Whose board it is decides which circle of people it can be open to. */
export type AccountType = 'native' | 'tenanted' | 'library';

export function accountTypeOf(
  library: LibraryInfo | null,
  tenant: SelectedTenant | null,
): AccountType {
  if (library) return 'library';
  return isOrganisation(tenant) ? 'tenanted' : 'native';
}
