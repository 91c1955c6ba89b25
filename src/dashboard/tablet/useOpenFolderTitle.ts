import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useFolders } from '@/api/folders/useFolders';
import { useSharedCollections } from '@/api/folders/useSharedCollections';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useFolderTitle } from '../folders/useFolderTitle';

/** The title of the folder whose boards show, as the list of folders beside them has it. */
export function useOpenFolderTitle(): string {
  const { user } = useCurrentUser();
  const { activeFolder } = useDashboardNavigationState();
  const { initialFolder } = useDefaultFolders();
  const { folders } = useFolders();
  const { sharedCollections } = useSharedCollections({ userId: user?.id });
  const titleOf = useFolderTitle();

  const folder = activeFolder ?? initialFolder;
  const { id, name } = folder;
  const collection = (type: 'user' | 'library') =>
    sharedCollections.find((one) => one.id === id.value && one.type === type);

  switch (id.type) {
    case 'combinedSharedUser':
      return collection('user')?.name ?? name;
    case 'combinedSharedLibrary':
      return collection('library')?.name ?? name;
    case 'custom':
      return folders.get(id.value)?.name ?? name;
    default:
      return titleOf(folder);
  }
}
