import { accepted } from '@/api/replies/accepted';
import { requireAnswer } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';

export type AddWishCommentPayload = { wishId: number; htmlBody: string };

export type UpdateWishCommentPayload = { commentId: number; htmlBody: string };

/** A person named in a comment. People are told apart by their hashids here. */
export type CommentMention = {
  /** The positions of the first and the last character in the plain text. */
  range: [number, number];
  mention: {
    type: 'user';
    mentionerId: string;
    mentioneeId: string;
    mentioneeUsername: string;
    mentioneeDisplayName: string;
  };
};

/** The older form of a comment: plain text, with its mentions beside it. */
export type AddWishCommentPayloadV5 = {
  wishId: number;
  body: string;
  mentions?: CommentMention[];
};

export const addWishCommentRequest = createRestRequestData<AddWishCommentPayload>({
  method: 'post',
  path: '/api/7/comments',
  body: (comment) => ({ attributes: toSnakeCaseKeys(comment) }),
  processResponse: readAnswer,
});

export const addWishCommentRequestV5 = createRestRequestData<AddWishCommentPayloadV5>({
  method: 'post',
  path: '/api/5/comments',
  body: toSnakeCaseKeys,
  processResponse: readAnswer,
});

export const updateWishCommentRequest = createRestRequestData<UpdateWishCommentPayload>({
  method: 'put',
  path: ({ commentId }) => `/api/7/comments/${commentId}`,
  body: ({ htmlBody }) => ({ attributes: { html_body: htmlBody } }),
  processResponse: readAnswer,
});

/** What somebody wrote is let go once the service has taken it. A refusal may be no more than a status. */
async function readAnswer(response: RestResponse): Promise<unknown> {
  requireAnswer(response);
  const answer: unknown = await accepted(response.json());
  if (!response.ok) throw new Refusal();
  return answer;
}
