import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { pathSegment } from '@/core/rest/pathSegment';
import type { WallViz } from '@/records/fields';
import { toSnakeCaseKeys } from '@/records/keyCase';
import { accepted } from '../replies/accepted';

/** The board that a post goes to. Without an id it is a new one, made from the other fields. */
export type PostTarget = {
  wallId: number | null;
  wallSectionId: number | null;
  wallTitle?: string;
  wallDescription?: string;
  wallViz?: WallViz;
  libraryId?: number | null;
};

type PostCopyProps = { postId: number; target: PostTarget };

/** The reply names the board that the post is on now. */
type PostCopyReply = { data?: { attributes?: { wall_id?: number } } };

const sendPostTo = (method: 'post' | 'put', action: string) =>
  createRestRequestData<PostCopyProps, PostCopyReply>({
    method,
    path: ({ postId }) => `/api/5/wishes/${pathSegment(`${postId}`)}/${action}`,
    body: ({ target }) => toSnakeCaseKeys(target),
    processResponse: (response) => accepted(response.json()),
  });

export const copyPostRequest = sendPostTo('post', 'copy');
export const transferPostRequest = sendPostTo('put', 'transfer');
