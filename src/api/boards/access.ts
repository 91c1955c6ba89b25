import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { ResponseError } from '../replies/readDataOrError';
import {
  convertFromApiWallAccessToNativePrivacy,
  convertFromNativeWallAccessPrivacyToApi,
  type WallAccessPrivacy,
} from './privacy';

export type WallAccessPermission = 'none' | 'read' | 'write' | 'edit' | 'administer';

export type WallCollaborator = {
  permission: WallAccessPermission;
  status: 'invited' | 'approved';
  type?: 'user';
  id: number;
  avatar: string;
  email: string | null;
  name: string;
  username: string;
  isRegistered?: boolean;
};

/** A member without an account, identified by email address. */
export type NonUserWallCollaborator = Pick<WallCollaborator, 'permission' | 'status'> & {
  email: string;
};

export type BoardMember = WallCollaborator | NonUserWallCollaborator;

export type WallAccess = {
  wallId: number;
  /** Undefined if the app doesn't support the board's type of privacy. */
  privacy?: WallAccessPrivacy;
  privacyPolicyId: number;
  /** The permission of everyone who isn't in `collaborators`. */
  permission: WallAccessPermission;
  collaborators: BoardMember[];
};

type WallAccessErrors = { errors: ResponseError[] };
type WallAccessReply = WallAccess | WallAccessErrors;

export const isFailureFetchWallAccessReply = (reply: WallAccessReply): reply is WallAccessErrors =>
  'errors' in reply && Array.isArray(reply.errors);

export const isSuccessFetchWallAccessReply = (reply: WallAccessReply): reply is WallAccess =>
  !isFailureFetchWallAccessReply(reply);

const guards = {
  isSuccessReply: isSuccessFetchWallAccessReply,
  isFailureReply: isFailureFetchWallAccessReply,
};

const path = ({ wallId }: { wallId: number }) => versionedPath(`/walls/${wallId}/access_settings`);

export const fetchWallAccess = Object.assign(
  createRestRequestData<{ wallId: number }, WallAccessReply>({
    path,
    processResponse: processFetchWallAccessResponse,
  }),
  guards,
);

export const updateWallAccess = Object.assign(
  createRestRequestData<{ wallId: number; updates: Partial<WallAccess> }, WallAccessReply>({
    method: 'patch',
    path,
    body: ({ updates }) => ({ data: { attributes: toApiWallAccess(updates) } }),
    processResponse: processFetchWallAccessResponse,
  }),
  guards,
);

// The functions below convert between the app's format and the service's, which calls a permission `right` and splits
// `privacy` into two fields.

export async function processFetchWallAccessResponse(
  response: RestResponse,
): Promise<WallAccessReply> {
  const { data, errors } = await response.json();
  if (errors?.length > 0) return { errors };

  const { privacyType, password, right, collaborators, ...attributes } = data.attributes;
  return {
    ...attributes,
    privacy: convertFromApiWallAccessToNativePrivacy({ privacyType, password }),
    permission: right,
    collaborators: collaborators.map(({ right, ...collaborator }: any) => ({
      ...collaborator,
      permission: right,
    })),
  };
}

function toApiWallAccess({ privacy, permission, collaborators, ...updates }: Partial<WallAccess>) {
  return {
    ...updates,
    right: permission,
    ...(privacy && convertFromNativeWallAccessPrivacyToApi(privacy)),
    collaborators: collaborators?.map(({ permission, ...collaborator }) => ({
      ...collaborator,
      right: permission,
    })),
  };
}
