import { Refusal } from '@/core/refusal';
import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { accepted } from '../replies/accepted';
import { hasMember } from '../replies/hasMember';

/** A comment on a post, as the older interface gives it. */
export type OlderComment = {
  id: number;
  body: string;
  html_body?: string | null;
  updated_at?: string;
  /** Nobody for an anonymous comment. */
  user?: { id: number; username?: string | null; avatar?: string | null } | null;
};

/** The newest comes first. */
export const fetchOlderComments = createRestRequestData<{ wishId: number }, OlderComment[]>({
  path: '/comments',
  searchParams: ({ wishId }) => ({ wish_id: wishId }),
  processResponse: async (response) => {
    const reply = await accepted(response.json());
    if (!Array.isArray(reply)) throw new Refusal();
    return reply;
  },
});

export const addOlderComment = createRestRequestData<
  { wishId: number; body: string },
  OlderComment
>({
  method: 'post',
  path: '/comments',
  body: ({ wishId, body }) => ({ body, wish_id: wishId }),
  processResponse: readSavedComment,
});

export const updateOlderComment = createRestRequestData<{ comment: OlderComment }, OlderComment>({
  method: 'put',
  path: ({ comment }) => `/comments/${comment.id}`,
  // The markup is that of the old text, and would win over the new one.
  body: ({ comment }) => ({ ...comment, html_body: undefined }),
  processResponse: readSavedComment,
});

/** A reply without a comment comes from a service that has saved none. */
async function readSavedComment(response: RestResponse): Promise<OlderComment> {
  const reply = await accepted(response.json());
  if (!hasMember(reply, 'id')) throw new Refusal();
  return reply as OlderComment;
}
