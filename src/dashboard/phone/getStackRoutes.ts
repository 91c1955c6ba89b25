import type { DashboardNavigationState } from '@/api/accounts/dashboardNavigationState';
import type { CorkelsStackParams } from '@/core/navigation/routes';

export type StackRoute = { name: keyof CorkelsStackParams };

/** Returns the stack of screens that ends with the open list, so that the user can navigate back through the others. */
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
