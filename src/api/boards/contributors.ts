import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { toCamelCaseKeys } from '@/records/keyCase';
import { attributesOf, readDataOrError, type ResponseError } from '../replies/readDataOrError';

/** Fetches the IDs of a board's contributors. Returns undefined if the service refuses the request. */
export const fetchContributorIds = createRestRequestData<{ wallId: number }, number[] | undefined>({
  path: ({ wallId }) => versionedPath(`/walls/${wallId}/contributors`),
  processResponse: async (response) => (await response.json()).contributorIds,
});

/** A contributor to a board. */
export type SurfaceUser = {
  id: number;
  name?: string;
  avatar: string;
  /** Null for users without an account. */
  username: string | null;
};

export const fetchSurfaceUser = createRestRequestData<
  { userId: number },
  SurfaceUser | ResponseError
>({
  path: ({ userId }) => versionedPath(`/users/${userId}`),
  processResponse: readDataOrError(attributesOf<SurfaceUser>),
});

type ContributingStatus = {
  data: {
    id: number;
    type: 'user';
    attributes: { avatar: string; username: string; tenantId: number; id: number };
  };
  meta: { status: 0 | 1 };
};

/** Lets others on the board see whether the user is writing a post. */
export const reportContributingStatus = createRestRequestData<
  { wallId: number; contributing: boolean },
  ContributingStatus | { error: string }
>({
  method: 'put',
  path: versionedPath('/contributing_status'),
  body: ({ wallId, contributing }) => ({ wall_id: wallId, status: contributing ? 1 : 0 }),
  processResponse: readContributingStatus,
});

async function readContributingStatus(response: RestResponse) {
  const reply = toCamelCaseKeys(await response.json());
  return reply.data
    ? { ...reply, data: { ...reply.data, id: parseInt(reply.data.id, 10) } }
    : reply;
}
