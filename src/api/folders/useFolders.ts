import { useQuery, useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { Folder } from '@/records/Folder';
import { useChange } from '../replies/useChange';
import {
  createNewFolder,
  deleteFolder as deleteFolderRequest,
  fetchFolders,
  renameFolderRequest,
} from './folders';

type Folders = ReadonlyMap<number, Folder>;

const queryKey = [DashboardQueryKey.getFolders];
const noFolders: Folders = new Map();
const byId = (folders: Folder[]): Folders => new Map(folders.map((folder) => [folder.id, folder]));

/** Returns the user's folders of bookmarked boards, by ID. Guests have none, so disable the request for them. */
export function useFolders({ enabled = true } = {}) {
  const client = useApiClient();
  const queryClient = useQueryClient();
  const onSettled = () => void queryClient.invalidateQueries({ queryKey });

  const {
    data: folders = noFolders,
    refetch: refetchFolders,
    isLoading: isLoadingFolders,
  } = useQuery({ queryKey, queryFn: () => client.request(fetchFolders), select: byId, enabled });

  const { mutate: createFolder } = useChange({
    change: ({ folderName }: { folderName: string }) =>
      client.request(createNewFolder, { name: folderName }),
    onSettled,
  });
  const { mutate: renameFolder } = useChange({
    change: (props: { folderId: number; name: string }) =>
      client.request(renameFolderRequest, props),
    onSettled,
  });
  const { mutate: deleteFolder } = useChange({
    change: (props: { folderId: number }) => client.request(deleteFolderRequest, props),
    onSettled,
  });

  return { folders, refetchFolders, isLoadingFolders, createFolder, renameFolder, deleteFolder };
}
