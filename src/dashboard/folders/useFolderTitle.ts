import type { DashboardFolderRef } from '@/api/accounts/dashboardNavigationState';
import { useGlobalFolder } from '@/api/accounts/useGlobalFolder';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useGalleryFolders } from './useGalleryFolders';

/**
 * Returns a function that looks up a folder's title in the current language. Don't show `folder.name` instead: the user
 * may have changed the language since it was stored.
 */
export function useFolderTitle() {
  const { globalFoldersDetails } = useGlobalFolder();
  const { defaultFolders } = useDefaultFolders();
  const { galleryFolders } = useGalleryFolders();

  function getTranslatedTitle({ id }: DashboardFolderRef) {
    if (id.type === 'global') return globalFoldersDetails.get(id.value)?.title;
    if (id.type === 'default') return defaultFolders.get(id.value)?.title;
    if (id.type === 'gallery') return galleryFolders.get(id.value)?.title;
  }
  return (folder: DashboardFolderRef) => getTranslatedTitle(folder) ?? folder.name;
}
