import type { DashboardNavigationState } from '@/api/accounts/dashboardNavigationState';
import type { CorkelsStackParams } from '@/core/navigation/routes';

export type BoardsRoute = { name: keyof CorkelsStackParams };

/** The screens that lead to what the dashboard shows, so that the way back is there too. */
export function boardsRoutes({
  activeNamespace,
  activeGlobalFolder,
  activeFolder,
}: DashboardNavigationState): BoardsRoute[] {
  const accounts: BoardsRoute = { name: 'AccountListScreen' };
  const folders: BoardsRoute = { name: 'FolderListScreen' };
  const boards: BoardsRoute = { name: 'CorkelListScreen' };
  if (activeGlobalFolder === 'combined_recents') return [accounts, boards];
  if (activeFolder) return [accounts, folders, boards];
  if (activeGlobalFolder || activeNamespace) return [accounts, folders];
  return [accounts];
}
