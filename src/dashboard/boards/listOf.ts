import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import {
  getNamespaceIdValue,
  isUserNamespaceId,
  type NamespaceId,
} from '@/api/accounts/namespaceIds';
import type { DashboardWallsParams } from '@/api/boards/dashboardWalls';

/** The service's list for a folder. Only the default folders belong to an account, the user's own unless given. */
export function listOf(
  folderId: DashboardFolderId,
  namespace: NamespaceId | null,
): DashboardWallsParams | undefined {
  switch (folderId.type) {
    case 'gallery':
      // The service knows no formats here: they are picked out of the whole gallery.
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
