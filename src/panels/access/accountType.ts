import { isOrganisation } from '@/api/organisations/isOrganisation';
import type { SelectedTenant } from '@/core/connection/connectionConfig';
import type { LibraryInfo } from '@/records/LibraryInfo';

/** The kind of account that owns a board. It determines which privacy options the board has. */
export type AccountType = 'native' | 'tenanted' | 'library';

export function getAccountType(
  library: LibraryInfo | null,
  tenant: SelectedTenant | null,
): AccountType {
  if (library) return 'library';
  return isOrganisation(tenant) ? 'tenanted' : 'native';
}
