import { z } from 'zod';

/** Any URL with a scheme, because users also attach "mailto:" and "tel:" links. */
const zAnyUrl = z.string().regex(/^[a-z][a-z\d+.-]*:\S/i);

/** A poll choice as the composer sends it, without votes. */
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
  // Try the choices with votes first: the other schema matches them too, but removes the votes.
  poll_choices: z.union([z.array(PollResultChoice), z.array(PollChoice)]),
  user_voted: z.boolean().optional(),
  poll_id: z.number().optional(),
  closed_at: z.string().nullish(),
});
export type PollAttachmentProps = z.infer<typeof PollAttachmentProps>;

export const isPollAttachmentProps = (props: object | null | undefined) =>
  !!props && 'type' in props && props.type === 'poll';

const attachmentProps = {
  url: zAnyUrl.optional(),
  hotlink: zAnyUrl.optional(),
  type: z.string().optional(),
};

export const WishContent = z.object({
  id: z.number(),
  subject: z.string().nullable(),
  body: z.string().nullable(),
  is_processed: z.boolean().nullable(),
  version: z.number().nullable(),
  // Try the most common schema first, because each failed attempt takes as long as reading the rest of the post. It is
  // strict so that it doesn't match polls.
  attachment_props: z.union([
    z.strictObject(attachmentProps),
    PollAttachmentProps,
    z.object(attachmentProps),
  ]),
});
export type WishContent = z.infer<typeof WishContent>;
