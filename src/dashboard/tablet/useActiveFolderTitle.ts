import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useFolders } from '@/api/folders/useFolders';
import { useSharedCollections } from '@/api/folders/useSharedCollections';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useFolderTitle } from '../folders/useFolderTitle';

/** Returns the current title of the open folder. Its stored name may be outdated. */
export function useActiveFolderTitle(): string {
  const { user } = useCurrentUser();
  const { activeFolder } = useDashboardNavigationState();
  const { initialFolder } = useDefaultFolders();
  const { folders } = useFolders();
  const { sharedCollections } = useSharedCollections({ userId: user?.id });
  const getFolderTitle = useFolderTitle();

  const folder = activeFolder ?? initialFolder;
  const { id, name } = folder;
  const findCollection = (type: 'user' | 'library') =>
    sharedCollections.find((owner) => owner.id === id.value && owner.type === type);

  switch (id.type) {
    case 'combinedSharedUser':
      return findCollection('user')?.name ?? name;
    case 'combinedSharedLibrary':
      return findCollection('library')?.name ?? name;
    case 'custom':
      return folders.get(id.value)?.name ?? name;
    default:
      return getFolderTitle(folder);
  }
}
