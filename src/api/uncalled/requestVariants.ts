// The app doesn't use this file. README.md explains why it's here.

import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { Bookmark } from '@/records/Bookmark';
import { toCamelCaseKeys } from '@/records/keyCase';
import type { SharedCollection } from '@/records/SharedCollection';
import type { Tenant } from '@/records/Tenant';
import type { Wall } from '@/records/Wall';
import { bookmarkWallRequest } from '../folders/bookmarks';
import { renameFolderRequest } from '../folders/folders';
import { fetchUser, type SessionProps } from '../people/session';
import {
  attributesOf,
  attributesOfEach,
  readDataOrError,
  type JsonApiResource,
  type ResponseError,
} from '../replies/readDataOrError';

export const bookmarkWall = createRestRequestData({
  ...bookmarkWallRequest,
  processResponse: readDataOrError(attributesOf<Bookmark>),
});

export const unbookmarkWall = createRestRequestData({ ...bookmarkWall, method: 'delete' });

/** Fetches the IDs of the folders that contain a board. */
export const checkBookmarking = createRestRequestData<
  { wallId: number },
  Bookmark['folderId'][] | ResponseError
>({
  path: versionedPath('/bookmarks'),
  searchParams: ({ wallId }) => ({ wallId }),
  processResponse: readDataOrError((data: JsonApiResource<Bookmark>[]) =>
    attributesOfEach(data).map(({ folderId }) => folderId),
  ),
});

export const fetchSharedCollections = createRestRequestData<
  { userId: number },
  (SharedCollection & { wallIds: number[] })[] | ResponseError
>({
  path: versionedPath('/libraries/combined_shared/collections'),
  searchParams: (props) => props,
  processResponse: readDataOrError((data: JsonApiResource<SharedCollection>[]) =>
    attributesOfEach(data).map((collection) => ({ ...collection, wallIds: [] })),
  ),
});

export const renameFolder = createRestRequestData({
  ...renameFolderRequest,
  processResponse: 'none',
});

export const deleteCorkel = createRestRequestData<{ corkelId: number }, Wall>({
  method: 'delete',
  path: ({ corkelId }) => `/walls/${corkelId}`,
});

/** Like `fetchUser`, but doesn't validate the reply. */
export const fetchUserDetails = createRestRequestData<SessionProps, unknown>({
  ...fetchUser,
  processResponse: 'toCamelCaseKeys',
});

export const fetchTenantById = createRestRequestData<
  { tenantId: number; clientId: string },
  Pick<Tenant, 'id' | 'name' | 'domainName' | 'type' | 'isLtiReady'>
>({
  path: ({ tenantId }) => versionedPath(`/tenants/${tenantId}`),
  searchParams: ({ clientId }) => ({ client_id: clientId }),
  processResponse: async (response) => toCamelCaseKeys(await response.json()).data.attributes,
});
