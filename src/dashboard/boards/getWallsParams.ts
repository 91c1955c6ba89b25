import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import {
  getNamespaceIdValue,
  isUserNamespaceId,
  type NamespaceId,
} from '@/api/accounts/namespaceIds';
import type { DashboardWallsParams } from '@/api/boards/dashboardWalls';

/**
 * Returns the parameters for fetching a folder's boards. Every account has its own built-in folders, so `namespace`
 * selects the account for those. Null stands for the user's own account.
 */
export function getWallsParams(
  folderId: DashboardFolderId,
  namespace: NamespaceId | null,
): DashboardWallsParams | undefined {
  switch (folderId.type) {
    case 'gallery':
      // The service can't filter the gallery by format, so fetch the whole gallery and filter it in the app.
      return { type: 'user', filter: 'gallery' };
    case 'default': {
      if (!namespace || isUserNamespaceId(namespace)) {
        return { type: 'user', filter: folderId.value };
      }
      const libraryId = getNamespaceIdValue(namespace);
      if (Number.isNaN(libraryId)) return undefined;
      return { type: 'library', libraryId, filter: folderId.value };
    }
    case 'global':
      return { type: 'user', filter: folderId.value };
    case 'custom':
      return { type: 'folder', targetId: folderId.value };
    default:
      return { type: folderId.type, targetId: folderId.value };
  }
}
