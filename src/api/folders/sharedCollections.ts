import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { SharedCollection } from '@/records/SharedCollection';
import { versionedPath } from '@/core/rest/VersionedPath';
import {
  attributesOfEach,
  readUnlessRefused,
  type Entry,
  type ResponseError,
} from '../replies/readUnlessRefused';

export const fetchSharedCollections = createRestRequestData<{ userId: number }, SharedCollection[]>(
  {
    path: '/api/1/libraries/combined_shared/collections',
    searchParams: ({ userId }) => ({ userId }),
    processResponse: async (response) =>
      (await import('../replies/checkedReplies')).readSharedCollections(response),
  },
);

/** The same for whoever takes a refusal for an answer. */
export const fetchSharedCollectionsOrError = createRestRequestData<
  { userId: number },
  (SharedCollection & { wallIds: number[] })[] | ResponseError
>({
  path: versionedPath('/libraries/combined_shared/collections'),
  searchParams: (props) => props,
  processResponse: readUnlessRefused((data: Entry<SharedCollection>[]) =>
    attributesOfEach(data).map((collection) => ({ ...collection, wallIds: [] })),
  ),
});
