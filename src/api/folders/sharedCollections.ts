import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { SharedCollection } from '@/records/SharedCollection';
import { versionedPath } from '@/core/rest/VersionedPath';
import {
  attributesOfEach,
  readDataOrError,
  type JsonApiResource,
  type ResponseError,
} from '../replies/readDataOrError';

export const fetchSharedCollections = createRestRequestData<{ userId: number }, SharedCollection[]>(
  {
    path: '/api/1/libraries/combined_shared/collections',
    searchParams: ({ userId }) => ({ userId }),
    processResponse: async (response) =>
      (await import('../replies/checkedReplies')).readSharedCollections(response),
  },
);

/** Like `fetchSharedCollections`, but returns a refusal instead of throwing it. */
export const fetchSharedCollectionsOrError = createRestRequestData<
  { userId: number },
  (SharedCollection & { wallIds: number[] })[] | ResponseError
>({
  path: versionedPath('/libraries/combined_shared/collections'),
  searchParams: (props) => props,
  processResponse: readDataOrError((data: JsonApiResource<SharedCollection>[]) =>
    attributesOfEach(data).map((collection) => ({ ...collection, wallIds: [] })),
  ),
});
