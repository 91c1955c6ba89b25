import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { ResponseError } from '../replies/readDataOrError';

/** Changes the user's profile picture. If the service refuses, the reply has a `status`. */
export const updateUserInfo = createRestRequestData<
  { avatar: string },
  Record<string, never> | ResponseError
>({
  method: 'patch',
  path: versionedPath('/dashboard_settings/user'),
  body: (attributes) => ({ data: { attributes } }),
});
