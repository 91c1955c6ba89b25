import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { throwIfUnavailable } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';

export type AddWishCommentPayload = { wishId: number; htmlBody: string };

export type UpdateWishCommentPayload = { commentId: number; htmlBody: string };

/** A user mentioned in a comment. Mentions identify users by their hashids, not by their numeric IDs. */
export type CommentMention = {
  /** The positions of the mention's first and last character in the plain text. */
  range: [number, number];
  mention: {
    type: 'user';
    mentionerId: string;
    mentioneeId: string;
    mentioneeUsername: string;
    mentioneeDisplayName: string;
  };
};

/** The older format of a comment: plain text with a separate list of mentions. */
export type AddWishCommentPayloadV5 = {
  wishId: number;
  body: string;
  mentions?: CommentMention[];
};

export const addWishCommentRequest = createRestRequestData<AddWishCommentPayload>({
  method: 'post',
  path: '/api/7/comments',
  body: (comment) => ({ attributes: toSnakeCaseKeys(comment) }),
  processResponse: readReply,
});

export const addWishCommentRequestV5 = createRestRequestData<AddWishCommentPayloadV5>({
  method: 'post',
  path: '/api/5/comments',
  body: toSnakeCaseKeys,
  processResponse: readReply,
});

export const updateWishCommentRequest = createRestRequestData<UpdateWishCommentPayload>({
  method: 'put',
  path: ({ commentId }) => `/api/7/comments/${commentId}`,
  body: ({ htmlBody }) => ({ attributes: { html_body: htmlBody } }),
  processResponse: readReply,
});

/**
 * Throws if the service has refused the comment, so that the user's draft isn't deleted. Also checks the status code,
 * because some refusals have no text.
 */
async function readReply(response: RestResponse): Promise<unknown> {
  throwIfUnavailable(response);
  const reply: unknown = await rejectIfRefused(response.json());
  if (!response.ok) throw new Refusal();
  return reply;
}
