import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { toCamelCaseKeys } from '@/records/keyCase';
import { attributesOf, readUnlessRefused, type ResponseError } from '../replies/readUnlessRefused';

/** Nothing when the service refuses. */
export const fetchContributorIds = createRestRequestData<{ wallId: number }, number[] | undefined>({
  path: ({ wallId }) => versionedPath(`/walls/${wallId}/contributors`),
  processResponse: async (response) => (await response.json()).contributorIds,
});

/** A person in the list of a board's contributors. */
export type SurfaceUser = {
  id: number;
  name?: string;
  avatar: string;
  /** Empty for people without an account. */
  username: string | null;
};

export const fetchSurfaceUser = createRestRequestData<
  { userId: number },
  SurfaceUser | ResponseError
>({
  path: ({ userId }) => versionedPath(`/users/${userId}`),
  processResponse: readUnlessRefused(attributesOf<SurfaceUser>),
});

type ContributingStatus = {
  data: {
    id: number;
    type: 'user';
    attributes: { avatar: string; username: string; tenantId: number; id: number };
  };
  meta: { status: 0 | 1 };
};

/** Tells the others on a board whether the user is writing a post. */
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
