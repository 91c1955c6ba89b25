import type { DashboardFolderRef } from '@/api/accounts/dashboardNavigationState';
import { useGlobalFolder } from '@/api/accounts/useGlobalFolder';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useGalleryFolders } from './useGalleryFolders';

/** Gives a folder's title. Its name was stored in the language that the app had then. */
export function useFolderTitle() {
  const { globalFoldersDetails } = useGlobalFolder();
  const { defaultFolders } = useDefaultFolders();
  const { galleryFolders } = useGalleryFolders();

  function titleInThisLanguage({ id }: DashboardFolderRef) {
    if (id.type === 'global') return globalFoldersDetails.get(id.value)?.title;
    if (id.type === 'default') return defaultFolders.get(id.value)?.title;
    if (id.type === 'gallery') return galleryFolders.get(id.value)?.title;
  }
  return (folder: DashboardFolderRef) => titleInThisLanguage(folder) ?? folder.name;
}
