import { createRestRequestData } from '@/core/rest/createRestRequestData';

/** A folder of bookmarked boards. */
export type Folder = { id: number; name: string; wallIds: number[] };

export const renameFolder = createRestRequestData<{ folderId: number; name: string }, Folder>({
  method: 'put',
  path: ({ folderId }) => `/api/folders/${folderId}`,
  body: (props) => props,
});

export const deleteFolder = createRestRequestData<{ folderId: number }, Folder>({
  method: 'delete',
  path: ({ folderId }) => `/api/folders/${folderId}`,
});
