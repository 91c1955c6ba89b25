import { Refusal, refusalOf } from '@/core/refusal';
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

export const renameFolder = createRestRequestData<{ folderId: number; name: string }, Folder>({
  method: 'put',
  path: ({ folderId }) => `/api/folders/${folderId}`,
  body: (props) => props,
});

export const deleteFolder = createRestRequestData<{ folderId: number }, Folder>({
  method: 'delete',
  path: ({ folderId }) => `/api/folders/${folderId}`,
});

/** The same for whoever wants a refused name to fail. */
export const renameFolderRequest = createRestRequestData({
  ...renameFolder,
  processResponse: readFolder,
});

/** The reason is the end of an English sentence, such as "has already been taken". */
const wrongNameText = (reason: unknown) =>
  typeof reason === 'string' ? `The name ${reason}.` : undefined;

async function readFolder(response: RestResponse): Promise<Folder> {
  const reply = await response.json();
  // A refused name comes back with the reason written where the name would be.
  if (!('id' in reply)) throw new Refusal(refusalOf(reply) ?? wrongNameText(reply.name));
  return reply;
}
