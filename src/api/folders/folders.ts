import { Refusal, getRefusalReason } from '@/core/refusal';
import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import type { Folder } from '@/records/Folder';

export const fetchFolders = createRestRequestData<void, Folder[]>({
  path: '/api/7/folders',
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readFolders(response),
});

export const createNewFolder = createRestRequestData<{ name: string }, Folder>({
  method: 'post',
  path: '/api/folders',
  body: (props) => props,
  processResponse: readFolder,
});

export const renameFolderRequest = createRestRequestData<
  { folderId: number; name: string },
  Folder
>({
  method: 'put',
  path: ({ folderId }) => `/api/folders/${folderId}`,
  body: (props) => props,
  processResponse: readFolder,
});

export const deleteFolder = createRestRequestData<{ folderId: number }, Folder>({
  method: 'delete',
  path: ({ folderId }) => `/api/folders/${folderId}`,
});

async function readFolder(response: RestResponse): Promise<Folder> {
  const reply = await response.json();
  // If the service refuses a name, the reply's `name` contains the reason.
  if (!('id' in reply)) throw new Refusal(getRefusalReason(reply) ?? reply.name);
  return reply;
}
