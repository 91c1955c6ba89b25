import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { useTranslation } from '@/i18n/IntlProvider';
import { isOrganisation } from '../organisations/isOrganisation';
import { useTenantUserPermission } from '../people/useTenantUserPermission';
import type { GlobalFolder } from './dashboardNavigationState';
import { useDashboardNavigationState } from './useDashboardNavigationState';
import { useLibraries } from './useLibraries';

export type GlobalFolderEntry = {
  title: string;
  icon: 'recent-outline' | 'star_outline' | 'handshake-outline' | 'gallery-outline';
  position: 'before-accounts' | 'after-accounts';
};

/** Returns the folders that combine boards from all accounts, such as Recents. */
export function useGlobalFolder() {
  const { __ } = useTranslation();
  const { tenant } = useConnectionConfig();
  const { libraries } = useLibraries();
  const { userPermission } = useTenantUserPermission();
  const { activeGlobalFolder } = useDashboardNavigationState();

  const canViewGallery =
    libraries.every(({ libraryAccess }) => libraryAccess.canViewGallery) &&
    (userPermission?.canViewGallery ?? true);
  const canShareAcrossAccounts = !isOrganisation(tenant);

  const globalFoldersDetails = new Map<GlobalFolder, GlobalFolderEntry>([
    [
      'combined_recents',
      { title: __('Recents'), icon: 'recent-outline', position: 'before-accounts' },
    ],
    ['bookmarks', { title: __('Bookmarks'), icon: 'star_outline', position: 'before-accounts' }],
    [
      'combined_shared',
      { title: __('Shared'), icon: 'handshake-outline', position: 'after-accounts' },
    ],
    ['gallery', { title: __('Gallery'), icon: 'gallery-outline', position: 'after-accounts' }],
  ]);
  const globalFolders = new Map(globalFoldersDetails);
  if (!canViewGallery) globalFolders.delete('gallery');
  if (!canShareAcrossAccounts) globalFolders.delete('combined_shared');

  return {
    globalFolders,
    /** Like `globalFolders`, but includes the folders that this user can't open. */
    globalFoldersDetails,
    activeGlobalFolderName: activeGlobalFolder
      ? globalFolders.get(activeGlobalFolder)?.title
      : undefined,
  };
}
