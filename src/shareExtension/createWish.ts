import { Refusal, getRefusalReason } from '@/core/refusal';
import { createRestRequestData } from '@/core/rest/createRestRequestData';

type WishProps = {
  wallId: number;
  userId: number;
  attachment?: string;
  /** The post's text as HTML. */
  body?: string;
  /** Identifies the post so that the service creates only one, even if it receives the request several times. */
  cid: string;
};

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
    const refusal = getRefusalReason(reply);
    if (refusal || !response.ok) throw new Refusal(refusal);
    return reply;
  },
});
