import { Refusal, refusalOf } from '@/core/refusal';
import { createRestRequestData } from '@/core/rest/createRestRequestData';

type WishProps = {
  wallId: number;
  userId: number;
  attachment?: string;
  /** HTML. */
  body?: string;
  /** Names the post to the service: it makes one of it, however often it is sent. */
  cid: string;
};

/** Puts what somebody shares on a board, as a post. */
export const shareCreateWish = createRestRequestData({
  method: 'post',
  path: '/api/5/wishes',
  body: ({ wallId, userId, attachment = '', body = '', cid }: WishProps) => ({
    wall_id: wallId,
    author_id: userId,
    published: true,
    attachment,
    subject: '',
    body,
    cid,
  }),
  async processResponse(response) {
    const reply = await response.json();
    const refusal = refusalOf(reply);
    if (refusal || !response.ok) throw new Refusal(refusal);
    return reply;
  },
});
