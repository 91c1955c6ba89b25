import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import {
  attributesOfEach,
  readUnlessRefused,
  type Entry,
  type ResponseError,
} from '../replies/readUnlessRefused';

/** Boards that a person or a library shares with the user. */
export type SharedCollection = {
  id: number;
  name: string;
  avatar: string;
  type: string;
  wallIds: number[] | null;
};

export const fetchSharedCollections = createRestRequestData<
  { userId: number },
  SharedCollection[] | ResponseError
>({
  path: versionedPath('/libraries/combined_shared/collections'),
  searchParams: (props) => props,
  processResponse: readUnlessRefused((data: Entry<SharedCollection>[]) =>
    attributesOfEach(data).map((collection) => ({ ...collection, wallIds: [] })),
  ),
});
