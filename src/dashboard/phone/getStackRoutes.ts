import type { DashboardNavigationState } from '@/api/accounts/dashboardNavigationState';
import type { CorkelsStackParams } from '@/core/navigation/routes';

export type StackRoute = { name: keyof CorkelsStackParams };

/**
 * Returns the stack of screens for the open list. It includes the accounts and folders so that the user can navigate
 * back to them.
 */
export function getStackRoutes({
  activeNamespace,
  activeGlobalFolder,
  activeFolder,
}: DashboardNavigationState): StackRoute[] {
  const accounts: StackRoute = { name: 'AccountListScreen' };
  const folders: StackRoute = { name: 'FolderListScreen' };
  const boards: StackRoute = { name: 'CorkelListScreen' };
  if (activeGlobalFolder === 'combined_recents') return [accounts, boards];
  if (activeFolder) return [accounts, folders, boards];
  if (activeGlobalFolder || activeNamespace) return [accounts, folders];
  return [accounts];
}
