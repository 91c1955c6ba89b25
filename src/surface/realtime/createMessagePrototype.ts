import type { z } from 'zod';

/** One kind of message on a board's channel, and how the app reads what it carries. */
export type MessagePrototype<Payload = unknown> = {
  messageType: string;
  payloadType: z.ZodType<Payload>;
};

export const createMessagePrototype = <Payload>(prototype: MessagePrototype<Payload>) => prototype;
