import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { WallViz } from '@/records/fields';
import { toSnakeCaseKeys } from '@/records/keyCase';
import { rejectIfRefused } from '../replies/rejectIfRefused';

/** The board to copy or move a post to. If `wallId` is null, the service creates a board from the other fields. */
export type PostTarget = {
  wallId: number | null;
  wallSectionId: number | null;
  wallTitle?: string;
  wallDescription?: string;
  wallViz?: WallViz;
  libraryId?: number | null;
};

type PostCopyProps = { postId: number; target: PostTarget };

/** `wall_id` is the board that the post was copied or moved to. */
type PostCopyReply = { data?: { attributes?: { wall_id?: number } } };

const createCopyRequest = (method: 'post' | 'put', action: string) =>
  createRestRequestData<PostCopyProps, PostCopyReply>({
    method,
    path: ({ postId }) => `/api/5/wishes/${postId}/${action}`,
    body: ({ target }) => toSnakeCaseKeys(target),
    processResponse: (response) => rejectIfRefused(response.json()),
  });

export const copyPostRequest = createCopyRequest('post', 'copy');
export const transferPostRequest = createCopyRequest('put', 'transfer');
