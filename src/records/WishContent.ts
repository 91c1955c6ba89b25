import { z } from 'zod';

/** Whatever has a scheme: people also attach "mailto:" and "tel:" addresses. */
const zAddress = z.string().regex(/^[a-z][a-z\d+.-]*:\S/i);

/** A choice of a poll, as the composer writes it. */
export const PollChoice = z.object({ choice_text: z.string() });
export type PollChoice = z.infer<typeof PollChoice>;

const PollResultChoice = PollChoice.extend({
  poll_choice_id: z.number(),
  total_votes: z.number(),
  user_voted: z.boolean(),
});

export const PollAttachmentProps = z.object({
  type: z.string(),
  question: z.string(),
  // The richer form first: the poorer one would take the votes away.
  poll_choices: z.union([z.array(PollResultChoice), z.array(PollChoice)]),
  user_voted: z.boolean().optional(),
  poll_id: z.number().optional(),
  closed_at: z.string().nullish(),
});
export type PollAttachmentProps = z.infer<typeof PollAttachmentProps>;

export const isPollAttachmentProps = (props: object | null | undefined) =>
  !!props && 'type' in props && props.type === 'poll';

const attachmentProps = {
  url: zAddress.optional(),
  hotlink: zAddress.optional(),
  type: z.string().optional(),
};

export const WishContent = z.object({
  id: z.number(),
  subject: z.string().nullable(),
  body: z.string().nullable(),
  is_processed: z.boolean().nullable(),
  version: z.number().nullable(),
  // Nearly every post is settled by the first form, which no poll fits. A form tried in vain costs
  // as much as the rest of the post.
  attachment_props: z.union([
    z.strictObject(attachmentProps),
    PollAttachmentProps,
    z.object(attachmentProps),
  ]),
});
export type WishContent = z.infer<typeof WishContent>;
