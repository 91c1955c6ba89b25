import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { useTranslation } from '@/i18n/IntlProvider';
import type { DashboardFolderId, DashboardFolderRef } from '../accounts/dashboardNavigationState';
import { isLibraryNamespaceId } from '../accounts/namespaceIds';
import { useDashboardNavigationState } from '../accounts/useDashboardNavigationState';
import { isOrganisation } from '../organisations/isOrganisation';

type DefaultFolderKey = Extract<DashboardFolderId, { type: 'default' }>['value'];

type DefaultFolder = {
  title: string;
  icon: 'folder_heart_outline' | 'gallery-outline' | 'made_outline' | 'archive-outline';
};

type Entry = [DefaultFolderKey, DefaultFolder];

/** Returns the built-in folders, such as Favorites, for the account or global folder that the dashboard shows. */
export function useDefaultFolders() {
  const { __ } = useTranslation();
  const { tenant } = useConnectionConfig();
  const { activeNamespace, activeGlobalFolder } = useDashboardNavigationState();
  // Show "Made" only where other users create boards too.
  const isShared =
    isOrganisation(tenant) || (activeNamespace !== null && isLibraryNamespaceId(activeNamespace));

  const favoritesFolder: DefaultFolder = { title: __('Favorites'), icon: 'folder_heart_outline' };
  const all: DefaultFolder = { title: __('All'), icon: 'gallery-outline' };
  const made: Entry = ['made', { title: __('Made'), icon: 'made_outline' }];
  const archived: Entry = ['archived', { title: __('Archived'), icon: 'archive-outline' }];

  const getEntries = (): [Entry, ...Entry[]] => {
    switch (activeGlobalFolder) {
      case 'bookmarks':
        return [['favorites', favoritesFolder]];
      case 'combined_shared':
      case 'gallery':
        return [[activeGlobalFolder, all]];
      default:
        return isShared ? [['all', all], made, archived] : [['all', all], archived];
    }
  };
  const entries = getEntries();
  const [[value, { title }]] = entries;
  const initialFolderId: DashboardFolderId = { type: 'default', value };
  const initialFolder: DashboardFolderRef = { name: title, id: initialFolderId };
  return { defaultFolders: new Map(entries), initialFolder, initialFolderId, favoritesFolder };
}
