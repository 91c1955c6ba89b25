import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { WallCollaborator } from './access';

/** Searches for users to invite to a board. */
export const searchCollaborators = createRestRequestData<
  { query: string; limit?: number },
  WallCollaborator[]
>({
  path: '/search/collaborators',
  searchParams: ({ query, limit = 5 }) => ({ q: query, limit }),
});

export const resendCollaborationInvite = createRestRequestData<{
  privacyPolicyId: number;
  userId: number;
}>({
  method: 'post',
  path: ({ privacyPolicyId }) => `/privacy_policies/${privacyPolicyId}/reinvite`,
  body: ({ userId }) => ({ invite_user_id: userId }),
});
