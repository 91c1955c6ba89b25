import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { convertFromApiWallAccessToNativePrivacy, type WallAccessPrivacy } from '../boards/privacy';
import {
  readDataOrError,
  type JsonApiResource,
  type ResponseError,
} from '../replies/readDataOrError';

export type UserPermissions = {
  canMakeWalls: boolean;
  canAddLibrary: boolean;
  canMakeInLibrary: boolean;
  canMakePrivateWalls: boolean;
  canMakeOrgWideHiddenWalls: boolean;
  canMakeOrgWideDashboardWalls: boolean;
  canMakePasswordWalls: boolean;
  canMakeSecretWalls: boolean;
  canViewGallery: boolean;
  canAddNewUsers: boolean;
  canEditUserRoles: boolean;
  defaultWallPrivacy?: WallAccessPrivacy;
};

type PermissionsResource = JsonApiResource<{
  permissions: Omit<UserPermissions, 'defaultWallPrivacy'> & { defaultWallPrivacy: string };
}>;

export const fetchUserPermissions = createRestRequestData<
  { userId: number },
  UserPermissions | ResponseError
>({
  path: ({ userId }) => versionedPath(`/users/${userId}/permissions`),
  processResponse: readDataOrError(({ attributes: { permissions } }: PermissionsResource) => ({
    ...permissions,
    defaultWallPrivacy: convertFromApiWallAccessToNativePrivacy({
      privacyType: permissions.defaultWallPrivacy,
    }),
  })),
});
