import { Refusal } from '@/core/refusal';
import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { rejectIfRefused } from '../replies/rejectIfRefused';
import { hasKey } from '../replies/hasKey';

/** A comment on a post, as returned by the old API. */
export type LegacyComment = {
  id: number;
  body: string;
  html_body?: string | null;
  updated_at?: string;
  /** Null for an anonymous comment. */
  user?: { id: number; username?: string | null; avatar?: string | null } | null;
};

/** Fetches a post's comments, newest first. */
export const fetchLegacyComments = createRestRequestData<{ wishId: number }, LegacyComment[]>({
  path: '/comments',
  searchParams: ({ wishId }) => ({ wish_id: wishId }),
  processResponse: async (response) => {
    const reply = await rejectIfRefused(response.json());
    if (!Array.isArray(reply)) throw new Refusal();
    return reply;
  },
});

export const addLegacyComment = createRestRequestData<
  { wishId: number; body: string },
  LegacyComment
>({
  method: 'post',
  path: '/comments',
  body: ({ wishId, body }) => ({ body, wish_id: wishId }),
  processResponse: readSavedComment,
});

export const updateLegacyComment = createRestRequestData<{ comment: LegacyComment }, LegacyComment>(
  {
    method: 'put',
    path: ({ comment }) => `/comments/${comment.id}`,
    // Leave out `html_body`. It still contains the old text, and the service would use it instead of the new `body`.
    body: ({ comment }) => ({ ...comment, html_body: undefined }),
    processResponse: readSavedComment,
  },
);

/** Throws if the reply contains no comment, which means that the service hasn't saved it. */
async function readSavedComment(response: RestResponse): Promise<LegacyComment> {
  const reply = await rejectIfRefused(response.json());
  if (!hasKey(reply, 'id')) throw new Refusal();
  return reply as LegacyComment;
}
