import { useMemo } from 'react';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { useTranslation } from '@/i18n/IntlProvider';
import type { DashboardFolderId, DashboardFolderRef } from '../accounts/dashboardNavigationState';
import { isLibraryNamespaceId } from '../accounts/namespaceIds';
import { useDashboardNavigationState } from '../accounts/useDashboardNavigationState';

export type DefaultFolderKey = Extract<DashboardFolderId, { type: 'default' }>['value'];

export type DefaultFolder = {
  title: string;
  glyph: 'folder_heart_outline' | 'gallery-outline' | 'made_outline' | 'archive-outline';
};

/** The folders that an account, or a folder beside the accounts, always has. The first one opens by itself. */
export function useDefaultFolders() {
  const { __ } = useTranslation();
  const { tenant } = useConnectionConfig();
  const { activeGlobalFolder, activeNamespace } = useDashboardNavigationState();
  const hasMadeFolder =
    tenant !== null || (activeNamespace !== null && isLibraryNamespaceId(activeNamespace));

  return useMemo(() => {
    const favoritesFolder: DefaultFolder = {
      title: __('Favorites'),
      glyph: 'folder_heart_outline',
    };
    const all: DefaultFolder = { title: __('All'), glyph: 'gallery-outline' };

    const defaultFolders = new Map<DefaultFolderKey, DefaultFolder>();
    if (activeGlobalFolder === 'bookmarks') {
      defaultFolders.set('favorites', favoritesFolder);
    } else if (activeGlobalFolder === 'combined_shared' || activeGlobalFolder === 'gallery') {
      defaultFolders.set(activeGlobalFolder, all);
    } else {
      defaultFolders.set('all', all);
      if (hasMadeFolder) defaultFolders.set('made', { title: __('Made'), glyph: 'made_outline' });
      defaultFolders.set('archived', { title: __('Archived'), glyph: 'archive-outline' });
    }

    const [[key, { title }]] = [...defaultFolders] as [[DefaultFolderKey, DefaultFolder]];
    const initialFolder: DashboardFolderRef = { name: title, id: { type: 'default', value: key } };
    return {
      defaultFolders,
      initialFolder,
      initialFolderId: initialFolder.id,
      favoritesFolder,
    };
  }, [__, activeGlobalFolder, hasMadeFolder]);
}
