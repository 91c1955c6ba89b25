import type { DashboardFolderRef } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useSharedCollections } from '@/api/folders/useSharedCollections';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useFolders } from '@/api/folders/useFolders';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useGalleryFolders } from '../folders/useGalleryFolders';

/** The title of the folder whose boards show, as it is called now. */
export function useOpenFolderTitle() {
  const { user } = useCurrentUser();
  const { activeFolder } = useDashboardNavigationState();
  const { initialFolder } = useDefaultFolders();
  const { folders } = useFolders();
  const { activeGalleryFolderName } = useGalleryFolders();
  const { sharedCollections } = useSharedCollections({ userId: user?.id });

  const { id, name }: DashboardFolderRef = activeFolder ?? initialFolder;
  const collectionName = (type: 'user' | 'library') =>
    sharedCollections.find((one) => one.id === id.value && one.type === type)?.name;

  switch (id.type) {
    case 'combinedSharedUser':
      return collectionName('user') ?? name;
    case 'combinedSharedLibrary':
      return collectionName('library') ?? name;
    case 'gallery':
      return activeGalleryFolderName;
    case 'custom':
      return folders.get(id.value)?.name ?? name;
    default:
      return name;
  }
}
